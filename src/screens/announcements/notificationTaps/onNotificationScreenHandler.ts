import type { ApolloClient } from '@apollo/client';
import type { TappedNotification } from '@/navigation/routeParams';
import { getAttendee } from '@/replication/announcements/getAttendee';
import { ingestMessages, markAnnouncementsAsReadForIds } from '@/replication/announcements/ingestMessages';
import {
  publishNotificationClickFact,
  publishNotificationReadFact,
} from '@/replication/announcements/notificationFacts';
import { getDeletedAnnouncementIdsFromMessageActions } from '@/replication/announcements/pubNubHistory';
import type { PubNubManager } from '@/replication/announcements/pubNubManager';
import { sendReadReceipt } from '@/replication/announcements/readReceipts';
import { dateToTimetoken } from '@/services/announcements/announcementChannels';
import { withTimeout } from '@/services/wait';
import { logger, openDefault, openDestination } from './openDestination';

/** How long to wait for the attendee and the ids of deleted announcements before the link opens, in milliseconds. */
const PUSH_TIMEOUT_MS = 3000;
/** The same in the list of announcements, which shows no spinner, and seldom contains deleted ones. */
const LIST_TIMEOUT_MS = 500;

/**
 * Converts a push message to the form in which the same announcement arrives over its PubNub channel, so that
 * `ingestMessages` can store it.
 */
function toChannelMessage({ notificationId, channelName, contentType, content, data }: TappedNotification) {
  const sentAt = Date.parse(String(data?.sentAt));
  const linkedContent = contentType && { contentType, content };
  return {
    channelName,
    timetoken: sentAt ? `${sentAt}0000` : dateToTimetoken(),
    entry: {
      id: notificationId,
      type: 'PUSH',
      info: { title: data?.title, content: data?.message, linkedContent },
    },
  };
}

/**
 * Opens the link of a tapped announcement in place of the current screen, unless `isAwaited` returns false because the
 * user has left that. Also stores the announcement and marks it as read. Never rejects.
 */
export async function onNotificationScreenHandler(
  client: ApolloClient,
  manager: PubNubManager,
  tapped: TappedNotification,
  isAwaited: () => boolean,
): Promise<void> {
  const { eventId, environment, notificationId, channelName } = tapped;
  const timeoutMs = tapped.isClickedFromPush ? PUSH_TIMEOUT_MS : LIST_TIMEOUT_MS;
  try {
    const [attendee, deletedIds] = await Promise.all([
      getAttendee(client, environment, eventId, 'onNotificationScreenHandler', timeoutMs),
      withTimeout(timeoutMs, getDeletedAnnouncementIdsFromMessageActions(manager, tapped, channelName), []),
    ]);
    publishNotificationClickFact(tapped, attendee);
    const isDeleted = deletedIds.includes(notificationId);
    const isFollowed = isAwaited();
    if (isFollowed) (isDeleted ? openDefault : openDestination)(tapped, Boolean(attendee));
    if (isDeleted || !tapped.data?.isPush) return;

    const reader = { client, eventId, environment, attendeeId: attendee?.id };
    await ingestMessages(reader, channelName, [toChannelMessage(tapped)]);
    // Without a link, the announcement is marked as read once the user sees it in the list.
    if (!isFollowed || !tapped.contentType) return;
    const marked = await markAnnouncementsAsReadForIds(reader, [notificationId], [channelName]);
    if (marked.length === 0 || !attendee) return;
    await sendReadReceipt(manager, reader, [notificationId]);
    publishNotificationReadFact(reader, attendee, [notificationId]);
  } catch (error) {
    logger.error('notification click not successful', error);
  }
}
