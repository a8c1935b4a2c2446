import { createContext, type ReactElement, useCallback, useContext, useRef } from 'react';
import { useNavigation } from '@/components/navigationHooks';
import { AnimatedTopTabView, type TabBindings } from '@/components/topTabs/AnimatedTopTabView';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useBannerCarousel, useOpenExhibitor } from '../exhibitorHooks';
import type { ListedCategory } from '../exhibitorOperations';
import type { ExhibitorSortOption } from '../exhibitorRows';
import { CategoriesEnabledExhibitorList } from '../list/CategoriesEnabledExhibitorList';
import { ExhibitorCategoryListScreen } from './ExhibitorCategoryListScreen';
import { useListHeader } from './useListHeader';

const ROUTE_NAMES = ['ExhibitorCategories', 'ExhibitorList'] as const;

interface TabContents {
  categories: readonly ListedCategory[];
  sortOption?: ExhibitorSortOption;
  banners?: ReactElement;
}

const TabContext = createContext<TabContents>({ categories: [] });

function CategoriesTab(bindings: TabBindings) {
  const { eventId } = useEventContext();
  const { categories, banners } = useContext(TabContext);
  const openCategory = useCallback(
    ({ id, name }: ListedCategory) => NavigationActions.openCategoryExhibitors(eventId, id, name ?? ''),
    [eventId],
  );
  const openExhibitor = useOpenExhibitor();
  return (
    <ExhibitorCategoryListScreen
      bindings={bindings}
      exhibitorCategories={categories}
      categorySelectedCallback={openCategory}
      logoOnPress={openExhibitor}
      listHeaderBannerCarousel={banners}
    />
  );
}

function ListTab(bindings: TabBindings) {
  const { sortOption, banners } = useContext(TabContext);
  // The list may have thousands of rows, so they are loaded only when the user first opens its tab.
  const wasShown = useRef(false);
  wasShown.current ||= bindings.activeRoute;
  if (!sortOption || !wasShown.current) return null;
  return (
    <CategoriesEnabledExhibitorList
      bindings={bindings}
      sortOption={sortOption}
      listHeaderBannerCarousel={banners}
    />
  );
}

export function ExhibitorTabViewScreen({
  exhibitorCategories,
}: {
  exhibitorCategories: readonly ListedCategory[];
}) {
  const { translate } = useLocale();
  const navigation = useNavigation();
  const isOnList = useNavigationParams('ExhibitorListScreen').routeName === 'ExhibitorList';
  const { header, sortOption } = useListHeader({
    canSort: isOnList,
    sortMenuTestId: 'exhibitor-tab-view-screen',
  });
  const banners = useBannerCarousel();

  const tabs = [
    {
      title: translate('ExhibitorScreen-Categories-Tab-Title'),
      accessibilityLabel: translate('ExhibitorScreen-Categories-Tab-Title-Accessibility'),
      testID: 'exhibitor-categories-tab',
      component: CategoriesTab,
    },
    {
      title: translate('ExhibitorScreen-List-Tab-Title'),
      accessibilityLabel: translate('ExhibitorScreen-List-Tab-Title-Accessibility'),
      testID: 'all-exhibitors-tab',
      component: ListTab,
    },
  ];
  return (
    <TabContext value={{ categories: exhibitorCategories, sortOption, banners }}>
      <AnimatedTopTabView
        tabs={tabs}
        headerProps={{ ...header, title: translate('ExhibitorList-Title') }}
        index={isOnList ? 1 : 0}
        onIndexChange={(index) => navigation.setParams({ routeName: ROUTE_NAMES[index] })}
      />
    </TabContext>
  );
}
