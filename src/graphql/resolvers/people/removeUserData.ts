import { retirePubNubConfigs } from '@/database/announcements/pubNubConfigs';
import { deleteAttendeeAnnouncements } from '@/database/announcements/readStatus';
import type { EventDatabase } from '@/database/eventDatabase';
import { purgeAttendeeChannelDocuments } from '@/database/people/attendeeQueries';
import { purgeDocumentsByType } from '@/platform/documents';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('gqlUserMutation');

async function removeAnnouncements(eventDatabase: EventDatabase, attendeeId: string): Promise<void> {
  await deleteAttendeeAnnouncements(eventDatabase, attendeeId);
  await retirePubNubConfigs(eventDatabase, attendeeId);
}

/** Takes off this phone what it holds of an event's attendee after the login has ended. */
export async function removeUserData(
  eventId: string | null | undefined,
  attendeeId: string | null | undefined,
  eventDatabase: EventDatabase,
): Promise<void> {
  if (!eventId || !attendeeId) {
    logger.error('deleteUserData mutation missing arguments', { eventId, attendeeId });
    return;
  }
  await purgeAttendeeChannelDocuments(eventDatabase, attendeeId);
  await eventDatabase.deleteDocument('ExhibitorConsent');
  const settings = await eventDatabase.getDocument<{ loginRequired?: boolean }>('EventMobileSettings');
  if (settings?.loginRequired) await purgeDocumentsByType(eventDatabase.name, ['EventAppConfig']);
  // Last: while this names somebody, a removal that was interrupted is taken up again.
  await removeAnnouncements(eventDatabase, attendeeId);
  await eventDatabase.deleteDocument('UserData', eventId);
  // Until the user's record was gone, another could still arrive.
  await removeAnnouncements(eventDatabase, attendeeId);
}
