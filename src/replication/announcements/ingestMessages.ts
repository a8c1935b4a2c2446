import type { ApolloClient } from '@apollo/client';
import { getEventContext } from '@/database/eventDatabase';
import {
  CREATE_ANNOUNCEMENTS,
  DELETE_ANNOUNCEMENTS,
  MARK_ANNOUNCEMENTS_AS_READ,
} from '@/graphql/operations/userAnnouncements';
import { isAttendeeAnnouncementReadStatusChannel } from '@/services/announcements/announcementChannels';
import { removeDeliveredNotifications } from '@/services/announcements/pushNotifications';
import type { EventKey } from '@/services/eventKey';
import type { VariablesOf } from '@/services/gql';
import { filterStrings, splitArrayIntoGroups } from '@/services/lists';
import { Logger } from '@/services/logging/logger';
import { asString, isRecord } from '@/theme/records';

/** The user whose announcements are stored. Any Apollo client will do, because screens update when documents change. */
export interface AnnouncementRecipient extends EventKey {
  client: ApolloClient;
  attendeeId?: string | null;
}

export interface ChannelMessage {
  channelName: string;
  timetoken: string;
  /** The published message, which can have any type. */
  entry: unknown;
}

/** An announcement that a message has created, or marked as read. */
export interface IngestedAnnouncement {
  id: string;
  channelName: string;
}

export type AnnouncementInput = VariablesOf<typeof CREATE_ANNOUNCEMENTS>['announcements'][number];

const RECEIPT_BATCH_SIZE = 100;

const logger = new Logger('announcementUtils');

const fail = (message: string) => (cause: unknown) => {
  logger.error(message, cause);
  throw new Error(message, { cause });
};

const recordOf = (value: unknown) => (isRecord(value) ? value : undefined);

/** Converts a message to an announcement. Returns undefined if the message is malformed. */
function formatAnnouncement({
  entry,
  timetoken,
  channelName,
}: ChannelMessage): AnnouncementInput | undefined {
  const { id, type, version, info } = recordOf(entry) ?? {};
  if (!id || typeof id !== 'string' || !isRecord(info)) {
    logger.error(`Skipped a malformed message on channel ${channelName}`, { timetoken });
    return undefined;
  }
  return {
    channelName,
    timeToken: timetoken,
    notificationId: id,
    body: asString(info.content),
    title: asString(info.title),
    announcementType: asString(type),
    version: asString(version),
    linkedContent: recordOf(info.linkedContent),
    metadata: recordOf(info.metadata),
  };
}

export async function createAnnouncements(reader: AnnouncementRecipient, announcements: AnnouncementInput[]) {
  const { client, environment, eventId, attendeeId } = reader;
  if (announcements.length === 0) return [];
  const context = await getEventContext(environment, eventId);
  const variables = { announcements, eventId, attendeeId };
  const { data } = await client
    .mutate({ mutation: CREATE_ANNOUNCEMENTS, variables, context, fetchPolicy: 'no-cache' })
    .catch(fail(`Failed to create announcements for eventId: ${eventId}, attendeeId: ${attendeeId}`));
  return data?.createAnnouncements ?? [];
}

/**
 * Marks announcements as read, and removes their notifications from the phone. Returns those that were unread before.
 */
export async function markAnnouncementsAsReadForIds(
  { client, environment, eventId, attendeeId }: AnnouncementRecipient,
  notificationIds: string[],
  channelNames?: string[],
) {
  const context = await getEventContext(environment, eventId);
  const variables = { notificationIds, eventId, attendeeId, channelNames };
  const { data } = await client
    .mutate({ mutation: MARK_ANNOUNCEMENTS_AS_READ, variables, context, fetchPolicy: 'no-cache' })
    .catch(fail(`Failed to mark announcements as read for eventId: ${eventId}, attendeeId: ${attendeeId}`));
  const marked = data?.markAnnouncementsAsRead ?? [];
  if (marked.length > 0) removeDeliveredNotifications(marked.map(({ id }) => id));
  return marked;
}

async function markAnnouncementsAsReadForMessages(reader: AnnouncementRecipient, receipts: ChannelMessage[]) {
  const ids = new Set(receipts.flatMap(({ entry }) => filterStrings(recordOf(entry)?.announcementIds)));
  const marked: IngestedAnnouncement[] = [];
  for (const group of splitArrayIntoGroups([...ids], RECEIPT_BATCH_SIZE)) {
    marked.push(...(await markAnnouncementsAsReadForIds(reader, group)));
  }
  return marked;
}

const formatAndCreateAnnouncements = (reader: AnnouncementRecipient, messages: ChannelMessage[]) =>
  createAnnouncements(
    reader,
    messages.flatMap((message) => formatAnnouncement(message) ?? []),
  );

/** Stores messages of one channel: read receipts or announcements. Storing a message twice does no harm. */
export const ingestMessages = (
  reader: AnnouncementRecipient,
  channel: string,
  messages: ChannelMessage[],
): Promise<IngestedAnnouncement[]> =>
  isAttendeeAnnouncementReadStatusChannel(channel)
    ? markAnnouncementsAsReadForMessages(reader, messages)
    : formatAndCreateAnnouncements(reader, messages);

export async function deleteAnnouncementsOnMessageAction(
  reader: AnnouncementRecipient,
  notificationIds: string[],
): Promise<void> {
  const { client, environment, eventId, attendeeId } = reader;
  if (notificationIds.length === 0) return;
  const context = await getEventContext(environment, eventId);
  await client
    .mutate({ mutation: DELETE_ANNOUNCEMENTS, variables: { notificationIds, eventId, attendeeId }, context })
    .catch(fail('error while deleting announcement document for message action'));
  removeDeliveredNotifications(notificationIds);
}
