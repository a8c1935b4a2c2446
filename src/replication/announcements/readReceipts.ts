import { getEventContext } from '@/database/eventDatabase';
import { GET_ANNOUNCEMENTS_FOR_EVENT } from '@/graphql/operations/announcements';
import {
  ATTENDEE_READ_STATUS_CHANNEL_SUFFIX,
  getAnnouncementChannelForEventAndAttendee,
  PUSH_PUBLIC_CHANNEL_SUFFIX,
} from '@/services/announcements/announcementChannels';
import type { EventKey } from '@/services/eventKey';
import { Logger } from '@/services/logging/logger';
import { type AnnouncementRecipient, markAnnouncementsAsReadForIds } from './ingestMessages';
import { describeFailure } from './pubNubClient';
import type { PubNubManager } from './pubNubManager';

export interface Publication extends EventKey {
  channel: string;
  message: { announcementIds: string[] };
}

const logger = new Logger('pubNubPublicApi');

export async function publishMessageForEvent(
  manager: PubNubManager,
  publication: Publication,
): Promise<void> {
  const { message, channel, eventId, environment } = publication;
  try {
    await manager.withValidKey(
      publication,
      (pubNub) => pubNub.publish({ channel, message: { ...message, eventId, environment } }),
      (failure) => Boolean(describeFailure(failure).statusCode),
    );
  } catch (failure) {
    logger.error('failed to publish message', describeFailure(failure), { message, channel, eventId });
    throw new Error('failed to publish message');
  }
}

/** Marks announcements as read on the attendee's other devices. Does nothing for anonymous users. */
export async function sendReadReceipt(
  manager: PubNubManager,
  { environment, eventId, attendeeId }: AnnouncementRecipient,
  announcementIds: string[],
): Promise<void> {
  if (!attendeeId) return;
  const tail = ATTENDEE_READ_STATUS_CHANNEL_SUFFIX;
  const channel = getAnnouncementChannelForEventAndAttendee(environment, eventId, attendeeId, tail);
  await publishMessageForEvent(manager, { message: { announcementIds }, channel, eventId, environment });
}

/**
 * Marks the announcements that the attendee has read before logging in on this phone as read, also on other devices.
 */
export async function adoptAnonymousReadStatus(
  manager: PubNubManager,
  reader: AnnouncementRecipient,
): Promise<void> {
  const { client, environment, eventId, attendeeId } = reader;
  if (!attendeeId) return;
  const publicChannel = getAnnouncementChannelForEventAndAttendee(
    environment,
    eventId,
    '',
    PUSH_PUBLIC_CHANNEL_SUFFIX,
  );
  const { data } = await client.query({
    query: GET_ANNOUNCEMENTS_FOR_EVENT,
    variables: { eventId, filters: { channelNames: [publicChannel], isRead: true } },
    context: await getEventContext(environment, eventId),
    fetchPolicy: 'no-cache',
  });
  const readIds = data?.event?.announcements?.map(({ id }) => id) ?? [];
  const announcementIds = (await markAnnouncementsAsReadForIds(reader, readIds)).map(({ id }) => id);
  if (announcementIds.length > 0) await sendReadReceipt(manager, reader, announcementIds);
}
