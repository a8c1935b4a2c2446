import { NetworkStatus } from '@apollo/client';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { track } from '@/account/analytics';
import { ContactListScreen } from '@/components/contacts/ContactListScreen';
import { formatSectionListData } from '@/components/contacts/formatSectionListData';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNetInfo } from '@/services/network';
import { type AttendeeSortKey, useAttendeeListLabels } from '@/shared/attendeeSearch/useAttendeeListLabels';
import { PageVisibilityGuard } from '@/shared/contentVisibility/PageVisibilityGuard';
import { withAccessCheck } from '@/shared/gates/withAccessCheck';
import { useAttendeeRecommendations } from '@/shared/people/useAttendeeRecommendations';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useScreenLock } from '@/shared/useScreenLock';
import { toRecommendationRows } from './recommendationRows';

const SCROLL_END_DELAY_MS = 1000;

/** Returns the function that reports the visible rows once the user has stopped scrolling. */
function useVisibilityTracker(report: (ids: string[]) => void) {
  const latest = useRef(report);
  latest.current = report;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return useCallback((ids: string[]) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latest.current(ids), SCROLL_END_DELAY_MS);
  }, []);
}

function RecommendationsList() {
  useScreenLock('AttendeeRecommendationsListScreen');
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const { isInternetReachable } = useNetInfo();
  const { attendeeId = null, accountMappingId = null } = useUserInfo();
  const { sortOptions, accessibilityLabel } = useAttendeeListLabels();
  const [sortKey, setSortKey] = useState<AttendeeSortKey>(sortOptions[0].key);
  const [searchText, setSearchText] = useState('');

  const { attendeeRecommendations, refetchRecommendations, ...query } = useAttendeeRecommendations(eventId);
  useRefetch(refetchRecommendations, !isInternetReachable || query.queryLoading);
  useRetryAfterFailure(query.hasFailed, refetchRecommendations);
  const sections = useMemo(
    () =>
      formatSectionListData(
        toRecommendationRows(attendeeRecommendations, sortKey, searchText, translate),
        sortKey,
      ),
    [attendeeRecommendations, sortKey, searchText, translate],
  );

  const user = { attendeeId, accountMappingId };
  const trackVisibilityMetrics = useVisibilityTracker((recommendedAttendeeIds) => {
    if (!isInternetReachable || recommendedAttendeeIds.length === 0) return;
    track({ id: 'viewed_list_recommendations', ...user, data: { recommendedAttendeeIds } }, eventId);
  });

  function openAttendee(recommendedAttendeeId: string): void {
    if (!isInternetReachable) return;
    track({ id: 'clicked_list_recommendation', ...user, data: { recommendedAttendeeId } }, eventId);
    NavigationActions.openAttendeeDetail(eventId, recommendedAttendeeId);
  }

  return (
    <ContactListScreen
      headerTitle={translate('AttendeeRecommendations-ScreenTitle')}
      data={sections}
      loading={[query.appConfigNetworkStatus, query.recommendationsNetworkStatus].includes(
        NetworkStatus.loading,
      )}
      error={query.hasFailed}
      sortMenuItems={sortOptions}
      selectedSortMenuItem={sortKey}
      onSort={({ key }) => setSortKey(key)}
      accessibilityLabel={accessibilityLabel}
      searchPlaceholder={translate('AttendeeList-SearchAttendees')}
      searchTerm={searchText}
      onSearch={setSearchText}
      noDataHeaderText={translate('AttendeeList-Empty-HeaderText')}
      noDataBodyText={translate('AttendeeList-Empty-BodyText')}
      emptyStateIllustrationKey="attendee_placeholder"
      onItemPress={openAttendee}
      onRefresh={refetchRecommendations}
      trackVisibilityMetrics={trackVisibilityMetrics}
    />
  );
}

function GuardedRecommendationsList() {
  return (
    <PageVisibilityGuard type="attendees">
      <RecommendationsList />
    </PageVisibilityGuard>
  );
}

/** Lists all attendees who are recommended to the user. Only links open this screen. */
export const AttendeeRecommendationsListScreen = withAccessCheck(
  GuardedRecommendationsList,
  'LockedAttendees',
);
