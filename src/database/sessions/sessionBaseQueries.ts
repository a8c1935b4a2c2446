/*
 * Builds the queries that read sessions with their category, capacity and schedule entry.
 * `startQuery` selects the same fields for the three exported queries and applies the joins it is
 * given; each query then adds its condition and order. Callers get a builder that isn't built yet,
 * so they can still set a limit and an offset.
 */
import type { Expression, QueryBuilder } from '@/platform/documentDatabase';
import { allOf, compare, equals } from '../conditions';
import { queryBuilder } from '../queryBuilder';

const { buildQuery, expression, JOIN_TYPE } = queryBuilder;

const sessionDocFields = [
  'id',
  'name',
  'description',
  'richTextDescription',
  'isIncluded',
  'speakers',
  'code',
  'endTime',
  'eventId',
  'locationName',
  'locationId',
  'startTime',
  'isFeaturedSession',
  'categoryId',
  'attachmentCount',
  'documents',
  'associatedRegistrationTypes',
  'channels',
  'displayOnAgenda',
  'hasFees',
  'type',
  'isOpenForPlexa',
  'isOpenForRegistration',
];

/**
 * The id is renamed because `id` in a row is that of the session.
 */
const scheduleDocFields = [
  'id AS scheduleId',
  'participant',
  'lastModifiedDate',
  'createdDate',
  'inviteeSessionStatus',
  'deleted',
  'attendeeId',
];

const categoryDocFields = ['name AS categoryName', 'id AS categoryID'];

const sessionCapacityDocFields = ['id AS sessionCapacityId', 'totalCapacity', 'remainingRegistrationsCount'];

/** Fields of a session, with those of the user's schedule entry, the category and the capacity. */
export const sessionRowFields = [
  ...sessionDocFields.map((field) => `sessionDoc.${field}`),
  ...scheduleDocFields.map((field) => `scheduleDoc.${field}`),
  ...categoryDocFields.map((field) => `categoryDoc.${field}`),
  ...sessionCapacityDocFields.map((field) => `sessionCapacityDoc.${field}`),
];

type Join = (query: QueryBuilder) => QueryBuilder;

/**
 * The partner's type is checked in the join, as a check in WHERE would drop sessions without a
 * partner from the outer joins. Both arguments become part of the query as they are, so they must
 * be fixed text and not values.
 */
const sessionTo = (match: string, partner: string): Expression =>
  expression(`(${match}) AND ((sessionDoc.type == "Session") AND (${partner}))`);

const leftOuterJoin =
  (alias: string, on: Expression): Join =>
  (query) =>
    query.join(alias, on, JOIN_TYPE.LEFT_OUTER);

export const leftOuterJoinCategories = leftOuterJoin(
  'categoryDoc',
  sessionTo('categoryDoc.id == sessionDoc.categoryId', 'categoryDoc.type == "Category"'),
);

/**
 * Doesn't compare attendees: a session gets one row for each of its schedule entries in the
 * database.
 */
export const leftOuterJoinSchedule = leftOuterJoin(
  'scheduleDoc',
  sessionTo('sessionDoc.id == scheduleDoc.sessionId', 'scheduleDoc.type == "AttendeeSchedule"'),
);

/**
 * A capacity has the same id as its session, so the check of its type keeps a session from being
 * joined with itself.
 */
export const leftOuterJoinSessionCapacity = leftOuterJoin(
  'sessionCapacityDoc',
  sessionTo('sessionDoc.id == sessionCapacityDoc.id', 'sessionCapacityDoc.type == "SessionCapacity"'),
);

export const isRegistered = equals('scheduleDoc.inviteeSessionStatus', 'REGISTERED');

/**
 * Unlike the outer joins, this one drops sessions without a matching entry.
 */
const joinRegistrations: Join = (query) =>
  query.join(
    'scheduleDoc',
    sessionTo('sessionDoc.id == scheduleDoc.sessionId', 'scheduleDoc.type == "AttendeeSchedule"').and(
      isRegistered,
    ),
  );

/**
 * Needed in addition to the check in `sessionTo`: a left outer join keeps documents of other types
 * and just finds no partner for them. `sessionsByStartOrEndTimeQuery` doesn't add this condition,
 * so its callers must.
 */
const isSession = equals('sessionDoc.type', 'Session');

function startQuery(...joins: Join[]): QueryBuilder {
  const query = buildQuery().select(sessionRowFields).from('sessionDoc');
  // The return value is ignored, so a join has to change the builder that it gets.
  for (const join of joins) join(query);
  return query;
}

/**
 * Takes sort fields without their alias. `getSession` passes an empty list to skip sorting.
 */
export const getSessionQuery = (filter?: Expression, sortFields = ['startTime', 'name']): QueryBuilder =>
  startQuery(leftOuterJoinCategories, leftOuterJoinSessionCapacity, leftOuterJoinSchedule)
    .where(allOf(isSession, filter))
    .orderBy(sortFields.map((field) => `sessionDoc.${field}`));

/** Returns the query for sessions that have a registration. */
export const getScheduleQuery = (filter?: Expression): QueryBuilder =>
  startQuery(leftOuterJoinCategories, leftOuterJoinSessionCapacity, joinRegistrations)
    .where(allOf(isSession, filter))
    .orderBy(['sessionDoc.startTime', 'sessionDoc.name']);

/** Returns the query for sessions that start at `from` or later, and before `to`. */
export const sessionsByStartOrEndTimeQuery = (
  filter: Expression,
  from: string,
  to: string,
  [field, direction]: readonly [field: string, direction: 'ASC' | 'DESC'],
): QueryBuilder =>
  startQuery(leftOuterJoinCategories, leftOuterJoinSessionCapacity, leftOuterJoinSchedule)
    .where(
      allOf(filter, compare('sessionDoc.startTime', '>=', from), compare('sessionDoc.startTime', '<', to)),
    )
    .orderBy(field, direction);
