import { closeEventDatabase, type EventDatabase, openEventDatabase } from '@/database/eventDatabase';
import {
  appointmentFtsIndex,
  exhibitorListFtsIndex,
  exhibitorStaffIndex,
  sessionFtsIndex,
  speakerListFtsIndex,
  typeIndex,
} from '@/database/indexes';
import type { DemoEvent, SeedDocument } from '../../sandbox/events/types';

/** Opens the database of a demo event, with the documents and indexes that it has on an attendee's phone. */
export async function openDemoEvent(
  { environment, id, documents, attendees }: DemoEvent,
  attendeeId?: string,
  additions: SeedDocument[] = [],
): Promise<EventDatabase> {
  const database = await openEventDatabase(environment, id);
  const attendee = attendees.find((candidate) => candidate.id === attendeeId);
  for (const { storedAs, ...document } of [...documents, ...(attendee?.documents ?? []), ...additions]) {
    await database.saveDocument(document.type, storedAs ?? document.id, document);
  }
  for (const { name, fields } of [typeIndex, exhibitorStaffIndex]) await database.createIndex(name, fields);
  for (const { name, fields } of [
    sessionFtsIndex,
    appointmentFtsIndex,
    speakerListFtsIndex,
    exhibitorListFtsIndex,
  ]) {
    await database.createFTSIndex(name, fields);
  }
  return database;
}

export async function removeDemoEvent(database: EventDatabase): Promise<void> {
  await closeEventDatabase(database.environment, database.eventId);
  await database.deleteDatabase();
}
