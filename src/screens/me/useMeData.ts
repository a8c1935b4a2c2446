/*
 * Gathers what the personal menu screen shows from several queries and hooks. The profile query
 * leads: its user and feature flags decide whether pending connections are requested at all.
 * Together with the travel flags, messaging, survey link and login state, they also determine what
 * `buildMenu` returns. Whatever hasn't arrived counts as absent, so entries appear as the answers
 * come in.
 */
import { useMemo } from 'react';
import { AuthManager } from '@/account/authManager';
import { useQuery } from '@/graphql/client';
import { GET_PENDING_ATTENDEE_CONNECTION_COUNT } from '@/graphql/operations/attendees';
import { GET_TRAVEL_FLAGS_CONFIG } from '@/graphql/operations/travel';
import { GET_USER_PROFILE_DATA } from '@/graphql/operations/users';
import { useLocale } from '@/localization/LocaleContext';
import { isNotificationsVisible } from '@/replication/announcements/pubNubManager';
import { Logger } from '@/services/logging/logger';
import { useUnreadAnnouncementsCount } from '@/shared/announcements/useUnreadAnnouncementsCount';
import { useEventSurveyLink } from '@/shared/event/useEventSurveyLink';
import type { AuthStatus } from '@/shared/gates/withAuthStatus';
import { useAttendeeMessaging } from '@/shared/messaging/useAttendeeMessaging';
import { canConnect } from '@/shared/people/attendeeProfile';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';
import { useLogError } from '@/shared/tracking/useLogError';
import { buildMenu } from './menu';

const logger = new Logger('MeScreen');

/**
 * Returns the user, the menu's entries and the numbers on their badges. If a query fails, only its own entry or number
 * is missing.
 */
export function useMeData({ eventId, isLoggedIn }: AuthStatus) {
  const { translate, locale } = useLocale();
  // The first run shows cached data and also asks the network. Later runs prefer the cache, so an
  // update of the cache doesn't start another request.
  const me = useQuery(GET_USER_PROFILE_DATA, {
    variables: { eventId, locale },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
  });
  // Read through the cache, which is updated when the travel bookings arrive just after the login.
  const travel = useQuery(GET_TRAVEL_FLAGS_CONFIG, {
    variables: { eventId },
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
  });
  useLogError(logger, 'Error loading the profile', me.error);
  useRefetch(() => Promise.all([me.refetch(), travel.refetch()]), me.loading || travel.loading);
  useRetryAfterFailure(me.error, me.refetch);

  // Before the profile has loaded, the policies are an empty list, which the screen can map over.
  const { user, appConfig, privacyPolicy = [] } = me.data?.event ?? {};
  const isGuest = user?.profile?.isGuest;
  const hasBadge = appConfig?.features?.MY_BADGE?.isEnabled;
  const hasConnections = appConfig?.features?.ATTENDEE_CONNECTIONS?.isEnabled;
  const hasTravel = travel.data?.travelFlagsConfig.isTravelEnabled;
  const { unreadCount, isMessagingEnabled: hasMessaging = false } = useAttendeeMessaging();
  const { url: surveyUrl } = useEventSurveyLink(isLoggedIn);
  // The user, the feature flag and the profile all come from the profile query, so this one is
  // skipped until that has answered, and stays skipped for users who can't connect.
  const connections = useQuery(GET_PENDING_ATTENDEE_CONNECTION_COUNT, {
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    skip: !user?.attendeeId || !hasConnections || !canConnect(user.profile),
  });
  useRetryAfterFailure(connections.error, connections.refetch);

  // The dependencies are single values instead of query results, so a refetch that brings the same
  // values keeps the same array and the memoized list needn't render again. The notification
  // setting and the access policies are read only when one of these values changes.
  const pages = useMemo(() => {
    const offer = { isLoggedIn, isGuest, hasBadge, hasTravel, hasMessaging, hasConnections };
    return buildMenu(
      { ...offer, hasAnnouncements: isNotificationsVisible(), hasSurvey: Boolean(surveyUrl) },
      translate,
      (id) => Boolean(AuthManager.getInstance().getACLPolicyForRoute(eventId, id)),
    );
  }, [eventId, translate, isLoggedIn, isGuest, hasBadge, hasTravel, hasMessaging, hasConnections, surveyUrl]);

  // Undefined while the query is skipped or loading, which becomes 0 below. Logging out also gives
  // 0, even if an earlier count is still there.
  const pendingCount = connections.data?.getPendingAttendeeConnectionCount?.pendingCount;
  return {
    user,
    privacyPolicy,
    surveyUrl,
    pages,
    counters: {
      notificationCount: useUnreadAnnouncementsCount(),
      unreadMessageCount: unreadCount,
      pendingConnectionCount: (isLoggedIn && pendingCount) || 0,
    },
    refetch: me.refetch,
  };
}
