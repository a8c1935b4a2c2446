import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_ANNOUNCEMENTS_WITH_READ_FILTER } from '@/graphql/operations/userAnnouncements';
import { isNotificationsVisible } from '@/replication/announcements/pubNubManager';

export function useUnreadAnnouncementsCount(): number {
  const { eventId } = useEventContext();
  const { data, previousData } = useQuery(GET_ANNOUNCEMENTS_WITH_READ_FILTER, {
    variables: { eventId, filters: { isRead: false } },
    skip: !isNotificationsVisible(),
  });
  return (data ?? previousData)?.event?.user.announcements?.length ?? 0;
}
