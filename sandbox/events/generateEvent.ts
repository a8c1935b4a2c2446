/*
 * Builds a benchmark event of a requested size from short word lists, without randomness. Rooms,
 * tracks, speakers, attendees and sessions are made by index and handed to `createCompactEvent`;
 * exhibitors then top up the resulting documents to the requested total. The item factories get
 * their variety from the index alone, which `pick` wraps around a list. Sessions refer to rooms,
 * tracks and speakers by key, so the key patterns in `generateEvent` and `createSession` have to
 * agree.
 */
import { type CompactSession, type CompactSpeaker, createCompactEvent } from './compactEvent';
import { createStableGuid } from './ids';
import type { DemoAttendee, DemoEvent, SeedContext, SeedDocument } from './types';

export interface EventSize {
  sessions: number;
  /** Defaults to one speaker for every four sessions. */
  speakers?: number;
  /** The number of attendees in the directory, besides the sample attendee. Defaults to 0. */
  attendees?: number;
  /** The number of all documents, including sessions. Exhibitors make up the difference. */
  documents: number;
}

const beginnings = ['A field guide to', 'Rethinking', 'The quiet return of', 'Notes on', 'Seven myths about'];
const subjects = [
  'tidal power',
  'public benches',
  'night markets',
  'honest maps',
  'slow trains',
  'shared kitchens',
];
const endings = ['for beginners', 'in small towns', 'after the flood', 'without meetings', 'at any age'];
const firstNames = ['Ada', 'Bo', 'Chloé', 'Dmitri', 'Émile', 'Fatou', 'Göran', 'Hina', 'Iker', 'Jia'];
const lastNames = ['Almqvist', 'Boateng', 'Çelik', 'Drăgan', 'Escobedo', 'Farkas', 'Grønvold', 'Ishikawa'];

export const SAMPLE_ATTENDEE = {
  id: 'sam',
  firstName: 'Sam',
  lastName: 'Sample',
  email: 'sam@sample.example',
};

const DAYS = 5;
/**
 * Slots start on the hour from 08:00, so ten of them end at 17:50. More than 16 would produce the
 * hour 24.
 */
const SLOTS_A_DAY = 10;

/** Generates an event for benchmarks. The same size always gives the same content. */
export function generateEvent(context: SeedContext, size: EventSize): DemoEvent {
  const { sessions, documents } = size;
  // Keys run from `r0` to `r19`. `createSession` repeats the number 20, so change both together.
  const rooms = Object.fromEntries(count(20, (index) => [`r${index}`, `Room ${index + 1}`]));
  const tracks = Object.fromEntries(subjects.map((subject, index) => [`t${index}`, subject]));
  const speakers = Object.fromEntries(
    count(size.speakers ?? Math.ceil(sessions / 4), (index): [string, CompactSpeaker] => [
      `s${index}`,
      createSpeaker(index),
    ]),
  );
  const speakerKeys = Object.keys(speakers);

  const event = createCompactEvent(context, {
    key: 'generated',
    id: '0a1b2c3d-4e5f-4a6b-8c7d-9e0f1a2b3c4d',
    title: `${documents} Documents`,
    description: 'Made by the yard, for measurements.',
    venue: 'Hall of Numbers',
    place: {
      city: 'Greater Sample',
      countryCode: 'GB',
      zoneId: 'Europe/London',
      timezone: 85,
      latitude: 51.5,
      longitude: -0.1,
    },
    days: DAYS,
    today: 2,
    themeTemplate: 'gather',
    rooms,
    tracks,
    speakers,
    attendees: [SAMPLE_ATTENDEE, ...count(size.attendees ?? 0, createAttendee)],
    sessions: count(sessions, (index) => createSession(index, speakerKeys)),
  });
  // Can only be known after the compact event exists, because that call decides how many documents
  // the other content takes. If it already exceeds `documents`, this is negative, `count` adds no
  // exhibitors and the total stays above the requested size.
  const remaining = documents - event.documents.length;
  // Copies the features document instead of changing it, and replaces any `onsite` value that it
  // had.
  const withExhibitors = (document: SeedDocument) =>
    document.type === 'EventFeatures' ? { ...document, onsite: { leadRetrieval: true } } : document;
  return {
    ...event,
    documents: [
      ...event.documents.map(withExhibitors),
      ...count(remaining, (index) => createExhibitor(event.id, index)),
    ],
  };
}

function createSession(index: number, speakers: string[]): CompactSession {
  // Twenty consecutive sessions share a slot, one in each room. Index 230 gives slot 11, which is
  // day 2 at 09:00 in room `r10`. After 50 slots, from index 1000, the timetable starts again at
  // day 1.
  const slot = Math.floor(index / 20) % (DAYS * SLOTS_A_DAY);
  const hour = String(8 + (slot % SLOTS_A_DAY)).padStart(2, '0');
  // Since 7 leaves remainder 1 when divided by the six subjects, the subject always matches the
  // session's track. The wording repeats every 30 sessions; the number added below keeps names
  // unique.
  const name = `${pick(beginnings, index)} ${pick(subjects, index * 7)} ${pick(endings, index * 3)}`;
  return {
    name: `${name} (${index + 1})`,
    description: `${name}: what worked, what broke and what the neighbours said. `.repeat(6).trim(),
    day: 1 + Math.floor(slot / SLOTS_A_DAY),
    from: `${hour}:00`,
    to: `${hour}:50`,
    room: `r${index % 20}`,
    track: `t${index % subjects.length}`,
    speakers: [pick(speakers, index), pick(speakers, index * 5 + 1)],
    isFeatured: index % 50 === 0,
  };
}

function createSpeaker(index: number): CompactSpeaker {
  const firstName = pick(firstNames, index);
  return {
    firstName,
    lastName: `${pick(lastNames, index * 3)} ${index + 1}`,
    title: 'Speaker',
    company: 'The Yard',
    biography: `${firstName} has something to say about ${pick(subjects, index)}, and says it well. `
      .repeat(4)
      .trim(),
  };
}

function createAttendee(index: number): DemoAttendee {
  return {
    id: `attendee-${index}`,
    firstName: pick(firstNames, index),
    lastName: `${pick(lastNames, index * 3)} ${index + 1}`,
    email: `attendee-${index}@sample.example`,
    title: 'Visitor',
    company: 'The Yard',
    visibility: 'Public',
  };
}

/**
 * The id depends only on the index, so exhibitor 4 keeps its id in events of different sizes. Its
 * name is "Escobedo & Chloé 5".
 */
function createExhibitor(eventId: string, index: number): SeedDocument {
  const subject = pick(subjects, index);
  return {
    type: 'Exhibitor',
    sponsorOnlyExhibitor: false,
    id: createStableGuid('generated', 'exhibitor', String(index)),
    eventId,
    name: `${pick(lastNames, index)} & ${pick(firstNames, index * 3)} ${index + 1}`,
    description: `Everything about ${subject}, from the first idea to the last screw. `.repeat(4).trim(),
    location: `Stand ${index + 1}`,
    featured: index % 40 === 0,
    eventSponsor: false,
  };
}

function count<Item>(length: number, create: (index: number) => Item): Item[] {
  return Array.from({ length: Math.max(length, 0) }, (_, index) => create(index));
}

/**
 * Wraps around the end of the list, which must not be empty: a remainder by zero finds no item,
 * and the cast hides that from the compiler.
 */
function pick<Item>(items: Item[], index: number): Item {
  return items[index % items.length] as Item;
}
