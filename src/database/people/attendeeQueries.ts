import { purgeDocumentsByChannel, purgeDocumentsByType } from '@/platform/documentDatabase';
import { Logger } from '@/services/logging/logger';
import type { EventDatabase } from '../eventDatabase';
import { logAndRethrow } from '../logAndRethrow';

const logger = new Logger('Databases');

const PRIVATE_TYPES = ['Attendee', 'AttendeeSchedule', 'AttendeeLocal', 'AttendeeDigitalBadgeInfo'];

export const getSignedInAttendeeId = async (database: EventDatabase): Promise<string | undefined> =>
  (await database.getDocument<{ attendeeId?: string | null }>('UserData'))?.attendeeId ?? undefined;

/**
 * Logs the attendee out in the database before their data is removed. Otherwise, requests that are still running
 * could store the data again.
 */
export const markAttendeeAsLeaving = (database: EventDatabase, leavingAttendeeId: string) =>
  database.saveDocument('UserData', database.eventId, { id: database.eventId, leavingAttendeeId });

/**
 * Returns the id of the attendee whose data is on the phone: the signed-in one, or one whose data was not completely
 * removed at logout.
 */
export async function getStoredAttendeeId(database: EventDatabase): Promise<string | undefined> {
  const user = await database.getDocument<{ attendeeId?: string; leavingAttendeeId?: string }>('UserData');
  return user?.attendeeId ?? user?.leavingAttendeeId;
}

/** Returns the `channels` field for documents that belong to one attendee. */
export const getAttendeeChannels = (environment: string, attendeeId: string) => [
  { channel: `${environment.toLowerCase()}::attendee::${attendeeId}` },
];

/** Deletes an attendee's private documents from this phone, but not from the platform. */
export async function purgeAttendeeChannelDocuments(
  database: EventDatabase,
  attendeeId: string,
): Promise<void> {
  const purge = async () => {
    // An event that was never replicated has no configuration, and no private channels either.
    const configuration = await database.getDocument<{ channels?: { private?: string[] } }>(
      'EventReplicationConfig',
    );
    const privateChannels = configuration?.channels?.private ?? [];
    if (privateChannels.length) await purgeDocumentsByChannel(database.name, privateChannels);
    await purgeDocumentsByType(database.name, PRIVATE_TYPES);
  };
  await logAndRethrow(purge(), logger, 'purgeAttendeeChannelDocuments: Error deleting data for', {
    eventId: database.eventId,
    attendeeId,
  });
}
