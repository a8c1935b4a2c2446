/*
 * Checks the demo events as plain data, without a server or an app. One suite runs for each event,
 * including a large generated one, and tests that ids are unique, references lead somewhere, and
 * times are well-formed and within the event. Two further tests cover the size of the generated
 * event and whether the forum has a running session around the clock.
 */
import texts from '../../src/localization/catalogues/en-US.json';
import { createDemoEvents } from '.';
import { createFernlight } from './fernlight';
import { generateEvent } from './generateEvent';
import type { DemoEvent, SeedContext, SeedDocument } from './types';

const origin = 'http://localhost:4100';
/**
 * A fixed time makes the events the same on each run, as their dates are relative to now.
 */
const context: SeedContext = { now: new Date('2026-05-18T14:20:00Z'), origin };

/** The fields that refer to other documents, and the type of these documents. */
const references: Record<string, string> = {
  locationId: 'Location',
  categoryId: 'Category',
  speakers: 'Speaker',
  sessionId: 'Session',
  associatedOptionalSessions: 'Session',
  availableOptionalSessions: 'Session',
  exhibitorId: 'Exhibitor',
  exhibitorIds: 'Exhibitor',
  assignedExhibitors: 'Exhibitor',
  sponsorshipLevelId: 'SponsorshipLevel',
  gameId: 'Game',
  achievementId: 'Achievement',
  goalId: 'Goal',
  playerId: 'Player',
  attendeeId: 'attendee',
};

/**
 * The events are built while the file loads, because describe.each needs its table before any test
 * runs. The generated event has to stay last, since a test below takes it from the end.
 */
const events = [...createDemoEvents(context), generateEvent(context, { sessions: 300, documents: 1000 })];

describe.each(events.map((event) => [event.summary.title, event] as const))('%s', (_title, event) => {
  const documents = everyDocument(event);

  // Ids are unique only within a type: an Event and its EventFeatures, for instance, can share
  // one. Attendees are not documents, so they get a made-up type that the table of references uses
  // as well.
  const keys = [
    ...documents.map(({ type, id }) => `${type} ${id}`),
    ...event.attendees.map(({ id }) => `attendee ${id}`),
  ];

  test('contains each document only once', () => {
    expect(new Set(keys).size).toBe(keys.length);
  });

  test('contains all documents that others refer to', () => {
    // Wrapping the value in a list and flattening it treats a single id and a list of ids alike. A
    // field that is missing or null gives an empty list and is not checked.
    const missing = documents.flatMap((document) =>
      Object.entries(references).flatMap(([field, type]) =>
        [document[field] ?? []]
          .flat()
          .filter((id) => !keys.includes(`${type} ${id}`))
          .map((id) => `${document.type} ${document.id}: ${field} ${id}`),
      ),
    );
    // Comparing with an empty list, and not just counting, makes a failure show which document and
    // field are affected.
    expect(missing).toEqual([]);
  });

  const find = (type: string) => documents.find((document) => document.type === type);

  test("has an account id for the reports of attendees' activities", () => {
    expect(find('Account')?.mappingId).toEqual(expect.any(String));
  });

  test('has a time zone for which the app has labels', () => {
    // The number of the time zone is part of the text's key, so a zone without a label in the
    // catalogue fails here.
    expect(texts).toHaveProperty(`Event_Timezone_Abbr_${find('Event')?.timezone}__resx`);
  });

  test('contains times in UTC, with milliseconds', () => {
    // Travel documents contain local times without a time zone.
    const timed = documents.filter(
      ({ type }) => type !== 'HotelRequestDetails' && type !== 'AirActualDetails',
    );
    // Searching the JSON text finds times at any depth, whatever their field is called.
    const times = JSON.stringify(timed).match(/"\d{4}-\d\d-\d\dT[^"]*"/g) ?? [];
    expect(times.filter((time) => !/T\d\d:\d\d:\d\d\.\d{3}Z"$/.test(time))).toEqual([]);
  });

  test('has sessions that start during the event, and end after they start', () => {
    const { startDate, endDate } = event.summary;
    const sessions = documents.filter(({ type }) => type === 'Session') as unknown as Session[];
    // Strings can be compared here because UTC times of the same format sort in order of time. A
    // session may start exactly when the event does, but not when it ends.
    const misplaced = sessions.filter(
      ({ startTime, endTime }) => startTime >= endTime || startTime < startDate || startTime >= endDate,
    );
    expect(misplaced).toEqual([]);
  });
});

test('a generated event has the requested number of documents and sessions', () => {
  // Counts the event's own documents, without those that belong to attendees.
  const { documents } = events.at(-1) as DemoEvent;
  expect(documents.length).toBe(1000);
  expect(documents.filter(({ type }) => type === 'Session').length).toBe(300);
});

test('a session of the Fernlight Forum is running at any time of day', () => {
  const quiet: string[] = [];
  // The second and fourth days are those on which European summer time begins and ends, where a
  // mistake in the offset would leave a gap.
  for (const day of ['2026-01-14', '2026-03-29', '2026-07-02', '2026-10-25']) {
    // Starts at five past midnight and tries 48 times a day, up to 23:35.
    for (let minutes = 5; minutes < 24 * 60; minutes += 30) {
      const now = new Date(Date.parse(day) + minutes * 60_000);
      const time = now.toISOString();
      const sessions = createFernlight({ now, origin }).documents.filter(({ type }) => type === 'Session');
      // The end is exclusive, so of two sessions in a row only the later one is running at the
      // moment of change.
      const isBusy = (sessions as unknown as Session[]).some(
        ({ startTime, endTime }) => startTime <= time && time < endTime,
      );
      if (!isBusy) quiet.push(time);
    }
  }
  expect(quiet).toEqual([]);
});

/**
 * Lists just the fields that these tests read, as documents themselves have no specific fields.
 */
interface Session {
  startTime: string;
  endTime: string;
}

/**
 * Attendees can have documents of their own, which have to satisfy the same rules as the event's.
 */
function everyDocument(event: DemoEvent): SeedDocument[] {
  return [...event.documents, ...event.attendees.flatMap((attendee) => attendee.documents ?? [])];
}
