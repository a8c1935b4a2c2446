import { useCallback, useState } from 'react';
import { ContactListScreen } from '@/components/contacts/ContactListScreen';
import { useDebounceValue } from '@/components/forms/useDebounceValue';
import { WithPrivacyBanner } from '@/components/profile/WithPrivacyBanner';
import { NextPageFooter } from '@/components/spinners/NextPageFooter';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useNetInfo } from '@/services/network';
import { type AttendeeSortKey, useAttendeeListLabels } from '@/shared/attendeeSearch/useAttendeeListLabels';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { LoginPromptScreen } from '@/shared/people/LoginPromptScreen';
import { useShowProfile } from '@/shared/people/useShowProfile';
import { useScreenViewTracking } from '@/shared/tracking/screenTime';
import { useScreenLock } from '@/shared/useScreenLock';
import { STYLE_OVERRIDE_CONTEXT_TYPE } from '@/theme';
import { AttendeesUnavailableScreen } from '../AttendeesUnavailableScreen';
import { AttendeeFilterBar } from '../filters/AttendeeFilterBar';
import { useAttendeeDirectory } from './useAttendeeDirectory';

const TITLE = 'AttendeeList-Title';

function Directory() {
  const { factOrigin, hideBackButton } = useNavigationParams('Attendees');
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const { isInternetReachable } = useNetInfo();
  const { sortOptions, accessibilityLabel } = useAttendeeListLabels();
  const [sortKey, setSortKey] = useState<AttendeeSortKey>();
  const sortOption = sortOptions.find(({ key }) => key === sortKey) ?? sortOptions[0];
  const [searchText, setSearchText] = useState('');
  const searchTerm = useDebounceValue(searchText);
  const directory = useAttendeeDirectory(searchTerm, sortOption);
  const { search, questions, offersRecommended, isFiltered, refresh } = directory;
  const showProfile = useShowProfile(undefined, 'AttendeeListScreen', directory.visibility);
  useScreenViewTracking({ id: 'attendee_list_viewed', factOrigin });
  useScreenLock('AttendeeListScreen');
  const openAttendee = useCallback(
    (id: string) => NavigationActions.openAttendeeDetail(eventId, id),
    [eventId],
  );

  if (!isInternetReachable) {
    return (
      <AttendeesUnavailableScreen
        title={TITLE}
        headerLeftHidden={hideBackButton}
        onRefresh={refresh}
        testID="attendee-list-offline-state"
      />
    );
  }

  const filterBar =
    questions.length > 0 || offersRecommended ? (
      <AttendeeFilterBar
        filters={questions}
        recommended={offersRecommended}
        activeAttendeeFilters={directory.activeFilters}
        loading={directory.isPreparing}
      />
    ) : null;
  const emptyTexts = isFiltered ? 'AttendeeList-FiltersEmptyState' : 'AttendeeList-Empty';
  return (
    <WithPrivacyBanner showPrivacyBanner={directory.isUserHidden} onShowProfile={showProfile}>
      {({ headerTop }) => (
        <ContactListScreen
          headerTitle={translate(TITLE)}
          headerTop={headerTop}
          headerLeftHidden={hideBackButton}
          styleOverrideKey={STYLE_OVERRIDE_CONTEXT_TYPE.ATTENDEE_LIST}
          accessibilityLabel={accessibilityLabel}
          searchTerm={searchText}
          answeredTerm={searchTerm}
          onSearch={setSearchText}
          searchPlaceholder={translate('AttendeeList-SearchAttendees')}
          sortMenuItems={sortOptions}
          selectedSortMenuItem={sortOption.key}
          onSort={({ key }) => setSortKey(key)}
          filterBar={filterBar}
          data={search.formattedData}
          loading={directory.loading}
          error={Boolean(directory.error)}
          noDataHeaderText={translate(`${emptyTexts}-HeaderText`)}
          noDataBodyText={translate(`${emptyTexts}-BodyText`)}
          emptyStateIllustrationKey={isFiltered ? 'search_placeholder' : 'attendee_placeholder'}
          onItemPress={openAttendee}
          onEndReached={search.onLoadMore}
          onEndReachedThreshold={4}
          onRefresh={refresh}
          listFooter={
            search.hasNextPage ? (
              <NextPageFooter hasFailed={search.hasPageFailed} onRetry={search.onLoadMore} />
            ) : null
          }
        />
      )}
    </WithPrivacyBanner>
  );
}

function GuardedDirectory() {
  return (
    <PageVisibilityGuard type="attendees">
      <Directory />
    </PageVisibilityGuard>
  );
}

function LockedDirectory() {
  const { hideBackButton } = useNavigationParams('Attendees');
  return (
    <PageVisibilityGuard type="attendees">
      <LoginPromptScreen title={TITLE} headerLeftHidden={hideBackButton} testID="attendeelist-empty-state" />
    </PageVisibilityGuard>
  );
}

export const AttendeeListScreen = withAccessCheck(GuardedDirectory, 'LockedAttendees', LockedDirectory);
