import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';
import { useUnreadAnnouncementsCount } from '@/shared/announcements/useUnreadAnnouncementsCount';
import { usePendingConnectionsSubscription } from '@/shared/connections/usePendingConnectionsSubscription';
import { useAttendeeMessaging } from '@/shared/messaging/useAttendeeMessaging';
import { useMessagingSubscription } from '@/shared/messaging/useMessagingSubscription';
import { canConnect } from '@/shared/people/attendeeProfile';
import { useUserInfo } from '@/shared/people/useUserInfo';

/** Whether the profile tab has a badge: for unread announcements, unread messages and pending connection requests. */
export function useProfileTabBadge(): { showBadge: boolean } {
  const unreadAnnouncements = useUnreadAnnouncementsCount();
  const { unreadCount: unreadMessages } = useAttendeeMessaging();
  const { eventId } = useEventContext();
  const { attendeeId, profile } = useUserInfo();
  useMessagingSubscription(eventId, attendeeId);
  const { data } = useQuery(GET_USER_WITH_APP_CONFIG, { variables: { eventId } });
  const hasConnections = !!data?.event?.appConfig?.features?.ATTENDEE_CONNECTIONS?.isEnabled;
  const pendingConnections = usePendingConnectionsSubscription(
    eventId,
    attendeeId,
    hasConnections && canConnect(profile),
  );
  return { showBadge: unreadAnnouncements > 0 || unreadMessages > 0 || pendingConnections > 0 };
}
