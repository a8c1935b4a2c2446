/*
 * Reads sessions, schedules, categories and start times from an event's database. Most functions
 * combine their own condition with the visibility rules, pass it to a base query and let
 * `readSessions` run it and shape the rows. Paginated lists hand the same parts to the pagination
 * helper instead. `attendeeSessionFilters` is used twice, to decide which sessions are found and
 * to shape them; without it, visibility isn't checked.
 */
import type { Expression, QueryBuilder } from '@/platform/documentDatabase';
import { formatDate, formatEndOfDay, formatStartOfDay, type Instant, toDate } from '@/services/dates';
import { Logger } from '@/services/logging/logger';
import { allOf, anyOf, compare, equals, includes } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { getSponsorships } from '../exhibitors/sponsorships';
import { type Cursor, getNullablePaginatedFilterQuery } from '../paging/pagination';
import { exprKeyInArray, queryBuilder } from '../queryBuilder';
import {
  getScheduleQuery,
  getSessionQuery,
  isRegistered,
  leftOuterJoinCategories,
  leftOuterJoinSchedule,
  leftOuterJoinSessionCapacity,
  sessionRowFields,
  sessionsByStartOrEndTimeQuery,
} from './sessionBaseQueries';
import {
  type AttendeeSessionFilters,
  attendeeSessionFilterExpression,
  expressionForFilterBySessionIds,
  SESSION_TYPES,
  type SessionFilter,
  sessionFilterExpression,
} from './sessionFilters';
import { type SessionRecord, type SessionRow, shapeSessionRow } from './sessionRows';

const { buildQuery, expression } = queryBuilder;

const logger = new Logger('SessionQueries');

/** Filters for the sessions that the user may see. `startDate` and `endDate` limit when a session starts. */
type SessionSearch = Omit<SessionFilter, 'attendeeId' | 'includeOverlapping'> & {
  database: EventDatabase;
  limit?: number;
};

interface SessionTimes {
  startTime: string;
  endTime: string;
}

/**
 * Category id that `getActiveSessionCategories` leaves out, even if sessions refer to it.
 */
export const NO_CATEGORY = '00000000-0000-0000-0000-000000000000';
/**
 * Counts distinct start times and not documents, because the queries group by start time.
 */
const MAX_DATES = 10_000;

/**
 * `sortBy` takes field names without `sessionDoc.`, which `getSessionQuery` adds.
 */
export async function getSessions({
  database,
  offset = 0,
  limit = 300,
  sortBy,
  ...filter
}: Omit<SessionSearch, 'customFilters'> & { offset?: number; sortBy?: string[] }): Promise<SessionRecord[]> {
  const query = getSessionQuery(sessionFilterExpression(filter), sortBy).limit(limit).offset(offset);
  return readSessions(database, query, filter.attendeeSessionFilters);
}

export async function getPaginatedSessions({
  database,
  cursor,
  limit = 300,
  ...filter
}: SessionSearch & { cursor?: Cursor | null }): Promise<{ data: SessionRecord[]; hasNextPage: boolean }> {
  // The id comes last in the sort order so that sessions with the same start and name still have a
  // fixed place, which a cursor needs. The schedule has to be joined because the filter can refer
  // to `scheduleDoc`, as with `alwaysFetchEnrolledSessions`.
  const page = await getNullablePaginatedFilterQuery<SessionRow>({
    cursor,
    sortFields: ['sessionDoc.startTime', 'sessionDoc.name', 'sessionDoc.id'],
    queryFunction: (query) => database.query<SessionRow>(query),
    baseExpression: sessionFilterExpression(filter),
    limit,
    selectFields: sessionRowFields,
    fromExpression: 'sessionDoc',
    joins: [leftOuterJoinCategories, leftOuterJoinSchedule, leftOuterJoinSessionCapacity],
  });
  return { ...page, data: toSessionRecords(page.data, filter.attendeeSessionFilters) };
}

/**
 * Returns the session with this id, or all sessions with these ids. Excludes those that the attendee may not see,
 * unless the attendee is registered for them.
 */
export async function getSession(
  database: EventDatabase,
  sessionId: string | string[],
  attendeeSessionFilters?: AttendeeSessionFilters,
): Promise<SessionRecord[]> {
  if (!sessionId) {
    logger.error('getSession: session id is required to retrieve session');
    throw new Error('session id is required to retrieve session');
  }
  const isAskedFor = expressionForFilterBySessionIds([sessionId].flat());
  // Without filters, only the ids count. The condition for registered sessions works because
  // `getSessionQuery` joins the schedule and keeps sessions that have no entry.
  const filter = allOf(isAskedFor, isVisibleOrRegistered(attendeeSessionFilters));
  // The query is faster without a sort order.
  return readSessions(database, getSessionQuery(filter, []), attendeeSessionFilters);
}

/**
 * Applies no visibility rules. Finds sessions that start at `startDate` or later and before
 * `endDate`.
 */
export const getIncludedSessions = (
  database: EventDatabase,
  startDate?: string,
  endDate?: string,
  offset = 0,
  limit = 300,
): Promise<SessionRecord[]> =>
  getSessions({ database, startDate, endDate, offset, limit, sessionType: SESSION_TYPES.INCLUDED });

/** Returns the sessions that each exhibitor sponsors, by the exhibitor's id. */
export async function getSponsoredSessionsByExhibitor(
  database: EventDatabase,
  exhibitorIds: string[],
  limit = 10_000,
  attendeeSessionFilters?: AttendeeSessionFilters,
): Promise<Map<string, SessionRecord[]>> {
  // Starts with an empty set for each exhibitor asked for. The loop below skips other sponsors, as
  // they have no set.
  const sessionIds = new Map(exhibitorIds.map((id) => [id, new Set<string>()]));
  for (const { sessionId, exhibitorIds: sponsors } of await getSponsorships(database)) {
    for (const sponsor of sponsors) sessionIds.get(sponsor)?.add(sessionId);
  }
  // A session can have several sponsors, so the ids are merged and one query reads each session
  // once.
  const sponsored = new Set([...sessionIds.values()].flatMap((ids) => [...ids]));
  // Here the map is empty, whereas below an exhibitor without visible sessions gets an empty list.
  if (!sponsored.size) return new Map();

  const filter = allOf(expressionForFilterBySessionIds([...sponsored]), isVisible(attendeeSessionFilters));
  // The limit applies to all exhibitors together.
  const query = getSessionQuery(filter, ['startTime', 'name', 'endTime']).limit(limit);
  const sessions = await readSessions(database, query, attendeeSessionFilters);
  // Filtering keeps the order of the query. If A sponsors sessions 1 and 2, and B sponsors 2, the
  // result is A: [1, 2] and B: [2].
  return new Map(
    [...sessionIds].map(([sponsor, ids]) => [sponsor, sessions.filter(({ id }) => ids.has(id))]),
  );
}

/**
 * Unlike `getSession`, this leaves out sessions that the attendee may not see even if the attendee
 * is registered for them.
 */
export async function getSessionsForSpeaker(
  database: EventDatabase,
  speakerId: string,
  attendeeSessionFilters?: AttendeeSessionFilters,
): Promise<SessionRecord[]> {
  const filter = allOf(includes('sessionDoc.speakers', speakerId), isVisible(attendeeSessionFilters));
  return readSessions(database, getSessionQuery(filter), attendeeSessionFilters);
}

/**
 * Returns the sessions whether or not a user may see them.
 */
export const getSessionsForIds = (database: EventDatabase, ids: string[]): Promise<SessionRecord[]> =>
  readSessions(database, getSessionQuery(expressionForFilterBySessionIds(ids)));

/**
 * Returns the sessions for the event guide: today's first session, the current one, the next one, today's last one, and
 * the first one of the next day.
 */
export async function getFilteredSessions(
  database: EventDatabase,
  timeZone: string,
  currentTime: Instant,
  attendeeSessionFilters?: AttendeeSessionFilters,
): Promise<SessionRecord[]> {
  const now = formatDate(currentTime);
  const startOfDay = formatStartOfDay(now, timeZone);
  const endOfDay = formatEndOfDay(now, timeZone);
  // The search for the next session starts here. In the last minute of a day, this is already the
  // next date: at 23:59:30 on the 16th it is 0:00:30 on the 17th, and `startOfNextDay` becomes the
  // start of the 18th.
  const inAMinute = formatDate(toDate(now).getTime() + 60_000);
  // Goes by the end of the day in the time zone, since a day isn't 24 hours long when the clocks
  // change.
  const startOfNextDay = formatDate(toDate(formatEndOfDay(inAMinute, timeZone)).getTime() + 1);
  const endOfNextDay = formatEndOfDay(startOfNextDay, timeZone);

  // Has to include the type, because `sessionsByStartOrEndTimeQuery` doesn't check it.
  const shown = allOf(equals('sessionDoc.type', 'Session'), isVisibleOrRegistered(attendeeSessionFilters));
  const isNotFeatured = compare('sessionDoc.isFeaturedSession', '!=', true);
  const isNotOver = compare('sessionDoc.endTime', '>', now);
  // The order of the queries is the order of the result. The first session of the day is looked up
  // twice: once without featured sessions and once with them, so both can appear. Of the sessions
  // that have started and aren't over, the one that ends last counts as the current one.
  const queries = [
    sessionsByStartOrEndTimeQuery(shown.and(isNotFeatured), startOfDay, endOfDay, EARLIEST_START),
    sessionsByStartOrEndTimeQuery(shown, startOfDay, endOfDay, EARLIEST_START),
    sessionsByStartOrEndTimeQuery(shown.and(isNotOver), startOfDay, now, LATEST_END),
    sessionsByStartOrEndTimeQuery(shown, inAMinute, endOfDay, EARLIEST_START),
    sessionsByStartOrEndTimeQuery(shown, startOfDay, endOfDay, LATEST_START),
    sessionsByStartOrEndTimeQuery(shown, startOfNextDay, endOfNextDay, EARLIEST_START),
  ];
  // The queries run at the same time, but `Promise.all` returns their results in the order of
  // `queries`. Each finds one session at most.
  const found = await Promise.all(
    queries.map((query) => readSessions(database, query.limit(1), attendeeSessionFilters)),
  );
  // Removes duplicates. A session that was found several times keeps its first position.
  return [...new Map(found.flat().map((session) => [session.id, session])).values()];
}

/**
 * These constants may follow the function that uses them, since it reads them only when it is
 * called.
 */
const EARLIEST_START = ['sessionDoc.startTime', 'ASC'] as const;
const LATEST_START = ['sessionDoc.startTime', 'DESC'] as const;
const LATEST_END = ['sessionDoc.endTime', 'DESC'] as const;

/**
 * The fields have no alias because `readStartTimes` reads from the database without joins.
 */
export const getSessionDates = (database: EventDatabase): Promise<string[]> =>
  readStartTimes(database, allOf(equals('type', 'Session'), equals('eventId', database.eventId)), MAX_DATES);

/** Returns the sessions for which the attendee is registered. */
export async function getAttendeeSchedule(
  database: EventDatabase,
  attendeeId: string,
  startDate?: string,
  endDate?: string,
  offset = 0,
  limit = 300,
  includeOverlapping = false,
): Promise<SessionRow[]> {
  // `sessionFilterExpression` skips the condition for an empty attendee id, so the query would
  // return the registrations of all attendees.
  if (!attendeeId) {
    logger.error('getAttendeeSchedule: Attendee id is required to retrieve user schedule');
    throw new Error('Attendee id is required to retrieve user schedule');
  }
  // `attendeeId` is compared with the schedule entry, and `getScheduleQuery` accepts only
  // registered ones. The rows are returned as they are read, without the shaping that other
  // functions apply.
  const filter = sessionFilterExpression({ attendeeId, startDate, endDate, includeOverlapping });
  return database.query<SessionRow>(getScheduleQuery(filter).limit(limit).offset(offset).build());
}

/** Returns the categories that have sessions. */
export const getActiveSessionCategories = ({
  database,
  limit = 300,
  cursor,
  sortBy = ['categoryDoc.name', 'categoryDoc.id'],
}: {
  database: EventDatabase;
  limit?: number;
  cursor?: Cursor | null;
  /**
   * Takes names with their alias, unlike `sortBy` in `getSessions`. The id gives categories with
   * the same name a fixed order for the cursor.
   */
  sortBy?: string[];
}): Promise<{ data: { id: string; name: string }[]; hasNextPage: boolean }> =>
  getNullablePaginatedFilterQuery({
    cursor,
    sortFields: sortBy,
    // The join below yields a category once for each of its sessions. `distinct` reduces them to
    // one, so that the limit counts categories.
    queryFunction: (query) => database.query(query),
    baseExpression: equals('categoryDoc.type', 'Category'),
    limit,
    distinct: true,
    selectFields: ['categoryDoc.name', 'categoryDoc.id'],
    fromExpression: 'categoryDoc',
    joins: [
      (query) =>
        query.join(
          'sessionDoc',
          allOf(
            expression('sessionDoc.categoryId == categoryDoc.id'),
            equals('sessionDoc.type', 'Session'),
            compare('categoryDoc.id', '!=', NO_CATEGORY),
          ),
        ),
    ],
  });

/**
 * Can include other types of documents and, unlike `getSessionDates`, doesn't compare the event's
 * id.
 */
export const getUniqueScheduleDates = (
  database: EventDatabase,
  documentTypes = ['Session'],
  limit = MAX_DATES,
): Promise<string[]> => readStartTimes(database, exprKeyInArray('type', documentTypes), limit);

export async function getScheduleDates({
  database,
  startTime,
  endTime,
  documentTypes = ['Session'],
  limit = MAX_DATES,
}: {
  database: EventDatabase;
  startTime?: string;
  endTime?: string;
  documentTypes?: string[];
  limit?: number;
}): Promise<SessionTimes[]> {
  // Finds what overlaps with the range, including documents that end exactly at `startTime` or
  // start exactly at `endTime`. A limit that isn't given is left open.
  const filter = allOf(
    exprKeyInArray('type', documentTypes),
    endTime && compare('startTime', '<=', endTime),
    startTime && compare('endTime', '>=', startTime),
  );
  // Documents with the same start time share one row, which has a single end time even if theirs
  // differ.
  const query = buildQuery()
    .select(['startTime', 'endTime'])
    .where(filter)
    .groupBy(['startTime'])
    .limit(limit);
  return database.query<SessionTimes>(query.build());
}

/**
 * Returns each start time once, thanks to the grouping, and leaves out documents that have none.
 */
const readStartTimes = (database: EventDatabase, filter: Expression, limit: number): Promise<string[]> =>
  database.query<string>(
    buildQuery()
      .select(['startTime'])
      .where(filter.and(compare('startTime', '!=', null)))
      .groupBy(['startTime'])
      .limit(limit)
      .build(),
  );

/**
 * Undefined filters mean no restriction. An empty object is different: it stands for an anonymous
 * user, who sees only sessions with `displayOnAgenda`.
 */
const isVisible = (filters?: AttendeeSessionFilters): Expression | undefined =>
  filters && attendeeSessionFilterExpression(filters);

/**
 * Only for queries that join `scheduleDoc`, because `isRegistered` refers to it.
 */
const isVisibleOrRegistered = (filters?: AttendeeSessionFilters): Expression | undefined =>
  filters && anyOf(attendeeSessionFilterExpression(filters), isRegistered);

/**
 * Builds the query only here, so callers must set limits and offsets before.
 */
async function readSessions(
  database: EventDatabase,
  query: QueryBuilder,
  filters?: AttendeeSessionFilters,
): Promise<SessionRecord[]> {
  return toSessionRecords(await database.query<SessionRow>(query.build()), filters);
}

/**
 * Passes on the ids of the optional sessions that the registration includes, which a row by itself
 * doesn't show.
 */
const toSessionRecords = (rows: SessionRow[], filters?: AttendeeSessionFilters): SessionRecord[] =>
  rows.map((row) => shapeSessionRow(row, filters?.associatedOptionalSessions));
