import { useState } from 'react';
import { ContactListScreen } from '@/components/contacts/ContactListScreen';
import { useDebounceValue } from '@/components/forms/useDebounceValue';
import { useLocale } from '@/localization/LocaleContext';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { useBannerCarousel, useExhibitorSort, useOpenExhibitor } from '../exhibitorHooks';
import type { ExhibitorSortOption } from '../exhibitorRows';
import { useExhibitorList } from './useExhibitorList';

/** Lists the exhibitors of an event without categories. */
export function ExhibitorListScreen() {
  const { translate } = useLocale();
  const { options, sortOption, onSort } = useExhibitorSort();
  const [searchText, setSearchText] = useState('');
  const { list, filterBar, isFiltered } = useExhibitorList({
    sortOption,
    searchTerm: useDebounceValue(searchText),
  });
  const openExhibitor = useOpenExhibitor();
  const bannerCarousel = useBannerCarousel();
  useScreenViewTracking({ id: 'exhibitor_list_viewed' });

  return (
    <ContactListScreen<ExhibitorSortOption>
      {...list}
      headerTitle={translate('ExhibitorList-Title')}
      styleOverrideKey={STYLE_OVERRIDE_CONTEXT_TYPE.EXHIBITOR_LIST}
      showSquareImage
      onItemPress={openExhibitor}
      searchTerm={searchText}
      searchPlaceholder={translate('ExhibitorList-SearchExhibitors')}
      onSearch={setSearchText}
      sortMenuItems={options}
      selectedSortMenuItem={sortOption.key}
      onSort={onSort}
      accessibilityLabel={{
        sortButton: translate('Universal-SortItems'),
        searchButton: translate('ExhibitorList-SearchExhibitors'),
        searchCloseButton: translate('EventHeader-Accessibility-CloseSearch'),
      }}
      emptyStateIllustrationKey={isFiltered ? 'exhibitor_question_mark_placeholder' : 'exhibitor_placeholder'}
      filterBar={filterBar}
      listHeaderBannerCarousel={bannerCarousel}
    />
  );
}
