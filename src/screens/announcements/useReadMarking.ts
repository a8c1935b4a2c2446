import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect, useState } from 'react';
import { useAppState } from '@/components/device/useAppState';
import { useEventContext } from '@/database/eventContext';
import { getAttendee } from '@/replication/announcements/getAttendee';
import { markAnnouncementsAsReadForIds } from '@/replication/announcements/intake';
import { publishNotificationReadFact } from '@/replication/announcements/notificationFacts';
import { sendReadReceipt } from '@/replication/announcements/readReceipts';
import { isPushPublicChannelName } from '@/services/announcements/announcementChannels';
import { removeDeliveredNotifications } from '@/services/announcements/pushDelivery';
import { Logger } from '@/services/logging/logger';
import { usePubNub } from '@/shared/announcements/PubNubProvider';
import { type Announcement, awaitsAnswer } from './announcementRules';

export const logger = new Logger('AnnouncementsScreen');

/** Collects what is seen, and marks it read as people turn away: until then the rows keep their dots. */
export function useReadMarking(attendeeId: string | null | undefined, isOffline: boolean) {
  const { eventId, environment } = useEventContext();
  const client = useApolloClient();
  const { pubNubManager } = usePubNub();
  const [seenIds] = useState(() => new Set<string>());

  const markAsRead = useCallback(
    async (ids = [...seenIds]) => {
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
    [client, pubNubManager, eventId, environment, attendeeId, isOffline, seenIds],
  );

  useEffect(() => () => void markAsRead(), [markAsRead]);
  const { isActive } = useAppState({ didBecomeInactive: () => void markAsRead() });

  const collect = useCallback(
    (seen: Announcement[]) => {
      if (!isActive) return;
      for (const announcement of seen) if (!awaitsAnswer(announcement)) seenIds.add(announcement.id);
    },
    [isActive, seenIds],
  );

  return { collect, markAsRead };
}
