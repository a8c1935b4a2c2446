import { isPushPublicChannelName } from '@/services/announcements/announcementChannels';
import { filterStrings } from '@/services/lists';
import type { EventDatabase } from '../eventDatabase';
import { getAnnouncementsForEvent } from './announcementQueries';
import { enqueueAnnouncementWrite, getConfigChannelNames, readPubNubConfig } from './pubNubConfigs';

export const READ_STATUS = 'AnnouncementsReadStatus';

/** Returns the ids of read announcements, by attendee id. Those of anonymous users are under the event's id. */
const readStatus = async (database: EventDatabase) => (await database.getDocument(READ_STATUS)) ?? {};

export const getReadIds = async (database: EventDatabase, attendeeId?: string | null): Promise<Set<string>> =>
  new Set(filterStrings((await readStatus(database))[attendeeId || database.eventId]));

export const saveReadIds = (database: EventDatabase, lists: Record<string, Iterable<string>>) =>
  database.updateDocument(
    READ_STATUS,
    database.eventId,
    Object.fromEntries(Object.entries(lists).map(([reader, ids]) => [reader, [...new Set(ids)]])),
  );

export async function addMissingReadLists(
  database: EventDatabase,
  attendeeId?: string | null,
): Promise<void> {
  const lists = await readStatus(database);
  const missing = [database.eventId, attendeeId || database.eventId].filter((reader) => !lists[reader]);
  if (missing.length > 0)
    await saveReadIds(database, Object.fromEntries(missing.map((reader) => [reader, []])));
}

/** Deletes the attendee's announcements, except those that anonymous users receive, too. Returns the deleted ids. */
export const deleteAttendeeAnnouncements = (database: EventDatabase, attendeeId: string): Promise<string[]> =>
  enqueueAnnouncementWrite(async () => {
    const deletedIds: string[] = [];
    const visitorChannels = getConfigChannelNames(await readPubNubConfig(database));
    for (const { id, channelName } of await getAnnouncementsForEvent({ database, channels: [] })) {
      const channel = String(channelName);
      if (isPushPublicChannelName(channel) || visitorChannels.includes(channel)) continue;
      await database.deleteDocument('Announcement', String(id));
      deletedIds.push(String(id));
    }
    const { [attendeeId]: own, ...others } = await readStatus(database);
    if (own) await database.saveDocument(READ_STATUS, database.eventId, others);
    return deletedIds;
  });
