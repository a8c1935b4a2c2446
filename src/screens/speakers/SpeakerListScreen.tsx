/*
 * Lists the speakers of an event, with search, sorting and a filter for the featured ones. The
 * three choices are kept as state here and passed to `useSpeakers`, whose result supplies the
 * sections, the paging and the loading state to ContactListScreen. The callbacks of that component
 * and of the filter bar change the state, which starts the next round. The exported screen puts a
 * visibility guard around the list and an access check around both.
 */
import { useCallback, useMemo, useState } from 'react';
import { ContactListScreen } from '@/components/contacts/ContactListScreen';
import { useDebounceValue } from '@/components/forms/useDebounceValue';
import { PaginatedListSpinner } from '@/components/spinners/PaginatedListSpinner';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { FeaturedSpeakerFilterBar } from './FeaturedSpeakerFilterBar';
import { SpeakerLockedScreen } from './SpeakerLockedScreen';
import { getSpeakerSortOptions, type SpeakerSortKey } from './speakerRows';
import { useSpeakers } from './useSpeakers';

function SpeakerList() {
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  // The organiser's order is the default, and the only one in which the speakers form a single
  // section.
  const [sortKey, setSortKey] = useState<SpeakerSortKey>('priority');
  const [searchText, setSearchText] = useState('');
  const [featured, setFeatured] = useState(false);
  const sortOptions = useMemo(() => getSpeakerSortOptions(translate), [translate]);
  // Only the search text is debounced, so that typing doesn't query for every letter. A new sort
  // order or filter applies at once, and the search field itself is given the undelayed text.
  const list = useSpeakers(sortKey, useDebounceValue(searchText), featured);
  // Keeps its identity while the user types or sorts, so the rows don't get a new handler on each
  // render.
  const openSpeaker = useCallback(
    (id: string) => NavigationActions.openSpeakerDetail(environment, eventId, id),
    [environment, eventId],
  );
  useScreenViewTracking({ id: 'speaker_list_viewed' });

  const searchLabel = translate('SpeakerList-SearchSpeakers');
  // The footer depends on whether another page exists, not on whether one is being loaded, so the
  // spinner is already there when the user reaches the end.
  return (
    <ContactListScreen
      headerTitle={translate('SpeakerList-Title')}
      styleOverrideKey={STYLE_OVERRIDE_CONTEXT_TYPE.SPEAKER_LIST}
      data={list.sections}
      loading={list.loading}
      error={list.error}
      onRefresh={list.refetch}
      onEndReached={list.getNextPage}
      onEndReachedThreshold={1}
      listFooter={list.hasNextPage ? <PaginatedListSpinner /> : null}
      onItemPress={openSpeaker}
      sortMenuItems={sortOptions}
      selectedSortMenuItem={sortKey}
      onSort={({ key }) => setSortKey(key)}
      searchTerm={searchText}
      answeredTerm={list.answeredTerm}
      onSearch={setSearchText}
      searchPlaceholder={searchLabel}
      accessibilityLabel={{
        searchButton: searchLabel,
        searchCloseButton: translate('EventHeader-Accessibility-CloseSearch'),
        sortButton: translate('Universal-SortItems'),
      }}
      filterBar={
        // The filter stays visible while it is on, even if a search finds no featured speakers.
        list.hasFeaturedSpeakers || featured ? (
          <FeaturedSpeakerFilterBar
            isFeaturedSelected={featured}
            onChipPress={() => setFeatured(!featured)}
          />
        ) : null
      }
      emptyStateIllustrationKey="speaker_placeholder"
      noDataHeaderText={translate('SpeakerList-Empty-HeaderText')}
      noDataBodyText={translate('SpeakerList-Empty-BodyText')}
    />
  );
}

const VisibleSpeakerList = () => (
  <PageVisibilityGuard type="speakers">
    <SpeakerList />
  </PageVisibilityGuard>
);

/**
 * The access check is outermost, so the guard and the list's queries sit behind it.
 */
export const SpeakerListScreen = withAccessCheck(VisibleSpeakerList, 'LockedSpeakers', SpeakerLockedScreen);
