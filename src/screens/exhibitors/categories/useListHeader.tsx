import { HeaderButton } from '@/components/headers/HeaderButton';
import { SortMenuComponent } from '@/components/menus/SortMenu';
import { useNavigation } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { useExhibitorSort } from '../exhibitorHooks';
import type { ExhibitorSortOption } from '../exhibitorRows';

interface Request {
  categoryId?: string;
  canSort?: boolean;
  sortMenuTestId: string;
}

/** Returns the properties of a header with buttons for searching and sorting, and the chosen sort order. */
export function useListHeader({ categoryId, canSort = true, sortMenuTestId }: Request) {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const navigation = useNavigation();
  const { options, sortOption, onSort } = useExhibitorSort();
  const styleOverrideKey = STYLE_OVERRIDE_CONTEXT_TYPE.EXHIBITOR_LIST;

  const modalContent = (
    <SortMenuComponent<ExhibitorSortOption>
      sortMenuItems={options}
      selectedItem={sortOption.key}
      onSort={onSort}
      styleOverrideKey={styleOverrideKey}
      testID={sortMenuTestId}
    />
  );
  const headerRight = [
    <HeaderButton
      key="search"
      iconName="search_medium"
      accessibilityLabel={translate('Universal-Search')}
      onPress={() => NavigationActions.openExhibitorSearch(environment, eventId, categoryId)}
      styleOverrideKey={styleOverrideKey}
      testID="exhibitor-screen-search-button"
    />,
    <HeaderButton
      key="sort"
      iconName="sort_medium"
      accessibilityLabel={translate('Universal-SortItems')}
      disabled={!canSort}
      onPress={() => navigation.navigate('FromTopModalContent', { modalContent })}
      styleOverrideKey={styleOverrideKey}
    />,
  ];
  return { sortOption, header: { headerRight, styleOverrideKey } };
}
