import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { useEventContext } from '@/database/eventContext';
import { getAttendee } from '@/replication/announcements/getAttendee';
import { markAnnouncementsAsReadForIds } from '@/replication/announcements/ingestMessages';
import { publishNotificationReadFact } from '@/replication/announcements/notificationFacts';
import { sendReadReceipt } from '@/replication/announcements/readReceipts';
import { isPushPublicChannelName } from '@/services/announcements/announcementChannels';
import { removeDeliveredNotifications } from '@/services/announcements/pushNotifications';
import { Logger } from '@/services/logging/logger';
import { usePubNub } from './PubNubProvider';

const logger = new Logger('AnnouncementsScreen');

/** Returns a function that marks announcements as read, also on the attendee's other devices. It never rejects. */
export function useMarkAsRead(attendeeId: string | null | undefined, isOffline: boolean) {
  const { eventId, environment } = useEventContext();
  const client = useApolloClient();
  const { pubNubManager } = usePubNub();

  return useCallback(
    async (ids: string[]): Promise<void> => {
      if (isOffline || ids.length === 0) return;
      const reader = { client, eventId, environment, attendeeId };
      try {
        const marked = await markAnnouncementsAsReadForIds(reader, ids);
        removeDeliveredNotifications(ids);
        if (marked.length === 0 || !attendeeId) return;
        const privateIds = marked.flatMap(({ id, channelName }) =>
          isPushPublicChannelName(channelName) ? [] : id,
        );
        const attendee =
          privateIds.length > 0 && (await getAttendee(client, environment, eventId, 'markAsRead'));
        if (attendee) publishNotificationReadFact(reader, attendee, privateIds);
        if (pubNubManager)
          await sendReadReceipt(
            pubNubManager,
            reader,
            marked.map(({ id }) => id),
          );
      } catch (error) {
        logger.error('Announcements not marked read', { error, attendeeId, eventId, environment });
      }
    },
    [client, pubNubManager, eventId, environment, attendeeId, isOffline],
  );
}
