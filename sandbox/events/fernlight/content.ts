/*
 * Converts the programme, speakers, tracks and rooms into the documents that describe the event's
 * content. Each exported function handles one kind of source data and can be called on its own, in
 * any order. The documents refer to each other through ids derived from the same kind and key, so
 * a session finds its room, track and speakers without a lookup. The level and format of a session
 * are custom fields, whose ids have to agree between the session documents and the filter
 * documents.
 */
import type { SeedDocument } from '../types';
import { countSessionFiles, countSpeakerFiles } from './files';
import type { Forum } from './forum';
import { formats, levels, type ProgrammeSession, programme, tracks } from './programme';
import { type Speaker, speakers } from './speakers';
import { rooms, type VenueRoom } from './venue';

/**
 * The keys go into ids and filter names, the values are the labels. Changing a key changes the
 * field's name in every session document.
 */
const customFields = { level: 'Level', format: 'Format' } as const;

/**
 * Flattens the result, because one session gives between one and three documents.
 */
export function sessionDocuments(forum: Forum): SeedDocument[] {
  return Object.entries<ProgrammeSession>(programme).flatMap(([key, session]) =>
    describeSession(forum, key, session),
  );
}

/**
 * The documents of a session all use the session's id and differ in their type.
 */
function describeSession(forum: Forum, key: string, session: ProgrammeSession): SeedDocument[] {
  const { eventId, id, clock } = forum;
  const sessionId = id('session', key);
  // Included sessions are the ones that can't be booked: both `isOpenFor…` fields below are the
  // opposite of this value.
  const isIncluded = session.isIncluded ?? false;
  const documents: SeedDocument[] = [
    {
      type: 'Session',
      id: sessionId,
      eventId,
      name: session.name,
      description: session.description,
      code: key,
      startTime: clock.at(session.day, session.from),
      endTime: clock.at(session.day, session.to),
      locationId: id('location', session.room),
      locationName: rooms[session.room].name,
      categoryId: id('category', session.track),
      speakers: (session.speakers ?? []).map((speaker) => id('speaker', speaker)),
      isIncluded,
      isFeaturedSession: session.isFeatured ?? false,
      hasFees: session.hasFees ?? false,
      isOpenForPlexa: !isIncluded,
      isOpenForRegistration: !isIncluded,
      displayOnAgenda: true,
      associatedRegistrationTypes: [],
      attachmentCount: countSessionFiles(key),
      [customFieldName(forum, 'level')]: session.level ? [session.level] : [],
      [customFieldName(forum, 'format')]: [session.format],
    },
  ];
  // Compares with undefined so that a session with 0 seats still gets a capacity. In the same way,
  // `??` keeps a `seatsLeft` of 0 for a full session, and only a missing value means that all
  // seats are free.
  if (session.seats !== undefined) {
    documents.push({
      type: 'SessionCapacity',
      id: sessionId,
      eventId,
      totalCapacity: session.seats,
      remainingRegistrationsCount: session.seatsLeft ?? session.seats,
    });
  }
  // The spelling must match the format in the programme. `createFeedbackSurveys` makes the same
  // distinction and sends workshop surveys to participants instead of registrants.
  if (session.format === 'Workshop') {
    documents.push({
      type: 'SessionCheckInConfig',
      id: sessionId,
      eventId,
      checkInRequired: true,
      isEnabled: true,
      minutesBeforeStart: 30,
      minutesBeforeEnd: 5,
    });
  }
  return documents;
}

/**
 * Returns the field of session documents that holds a custom field's value. Its name contains the custom field's id
 * without dashes.
 */
function customFieldName({ id }: Forum, field: keyof typeof customFields): string {
  // The id comes from the same kind and key as in `sessionFilterDocuments`, which is how the value
  // and the definition of a field belong together. An id such as "12ab-34cd" would give
  // "sessionCustomField_12ab34cd".
  return `sessionCustomField_${id('session field', field).replaceAll('-', '')}`;
}

/**
 * The forum's `website` function is renamed because each speaker has a `website` of their own
 * below.
 */
export function speakerDocuments({ eventId, id, picture, website: toUrl }: Forum): SeedDocument[] {
  // `featured` does two jobs: its presence marks the speaker as featured, and its value is the
  // position. Others are placed by their index plus one, so two speakers can share a number. Both
  // `featured` and `website` are taken out first, which keeps them from being copied into the
  // document.
  return Object.entries<Speaker>(speakers).map(([key, { featured, website, ...speaker }], index) => ({
    type: 'Speaker',
    id: id('speaker', key),
    eventId,
    ...speaker,
    isFeaturedSpeaker: featured !== undefined,
    order: featured ?? index + 1,
    profileImage: picture(`people/${key}.png`),
    attachmentCount: countSpeakerFiles(key),
    relatedWebsites: website ? [{ name: 'Read more', url: toUrl(website) }] : [],
  }));
}

/**
 * The track's key leads to the same id that `describeSession` stores as `categoryId`.
 */
export function categoryDocuments({ eventId, id }: Forum): SeedDocument[] {
  return Object.entries(tracks).map(([key, name]) => ({
    type: 'Category',
    id: id('category', key),
    eventId,
    name,
  }));
}

/**
 * Covers all rooms, whatever their `hasSessions` says, and copies just the named fields of a room.
 */
export function locationDocuments({ eventId, id }: Forum): SeedDocument[] {
  return Object.entries<VenueRoom>(rooms).map(([key, { name, code, hasSessions }]) => ({
    type: 'Location',
    id: id('location', key),
    eventId,
    name,
    code,
    hasSessions,
  }));
}

/** Returns the filters of the session list, and the custom fields that two of them use. */
export function sessionFilterDocuments(forum: Forum): SeedDocument[] {
  const { id, eventId } = forum;
  // `filterId` isn't always of the same kind: the level and format filters take the id of their
  // custom field, the other three an id of their own.
  const filter = (filterId: string, name: string, filterName: string, order: number) => ({
    id: filterId,
    eventId,
    name,
    filterName,
    order,
    values: [],
  });
  const field = (key: keyof typeof customFields, options: readonly string[]) => ({
    id: id('session field', key),
    type: 'SINGLE_CHOICE',
    name: customFields[key],
    options,
  });
  // There is one document of each type for the event, so the event's id can serve as their id.
  return [
    {
      type: 'SessionFilters',
      id: eventId,
      eventId,
      settings: [
        filter(id('filter', 'category'), 'CATEGORY', 'CATEGORY', 1),
        filter(id('session field', 'level'), 'level', customFields.level, 2),
        filter(id('session field', 'format'), 'format', customFields.format, 3),
        filter(id('filter', 'speakers'), 'SPEAKERS', 'SPEAKERS', 4),
        filter(id('filter', 'location'), 'LOCATION', 'LOCATION', 5),
      ],
    },
    {
      type: 'SessionCustomFields',
      id: eventId,
      eventId,
      customFields: [field('level', levels), field('format', formats)],
    },
  ];
}
