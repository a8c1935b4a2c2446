import { isAppInLivePreview } from '@/services/configuration';
import { useUnreadAnnouncementsCount } from '@/shared/announcements/useUnreadAnnouncementsCount';
import { useAttendeeMessaging } from '@/shared/messaging/useAttendeeMessaging';
import { usePendingConnectionsSubscription } from '@/shared/people/usePendingConnectionsSubscription';

/** The dot shows while an announcement, a message or a request to connect waits behind the profile. */
export function useProfileTabBadge(): { showBadge: boolean } {
  const unreadAnnouncements = useUnreadAnnouncementsCount();
  const { unreadCount: unreadMessages = 0 } = useAttendeeMessaging();
  const pendingConnections = usePendingConnectionsSubscription();
  const hasAnnouncements = !isAppInLivePreview() && unreadAnnouncements > 0;
  return { showBadge: hasAnnouncements || unreadMessages > 0 || pendingConnections > 0 };
}
