import type { Expression } from '@/platform/documentDatabase';
import { formatDate } from '@/services/dates';
import { getServerTime } from '@/services/serverTime';
import { allOf, anyOf, compare, equals, includes } from '../conditions';
import { sessionFtsIndex } from '../indexes';
import { NO_REGISTRATION_TYPE } from '../people/attendeeConstants';
import { exprKeyInArray, queryBuilder } from '../queryBuilder';
import { isInHour } from './hourOfDay';
import { isRegistered } from './sessionBaseQueries';

const { expression, fullTextSearch } = queryBuilder;

export const SESSION_TYPES = { INCLUDED: 'included', OPTIONAL: 'optional', ALL: 'all' } as const;

type SessionType = (typeof SESSION_TYPES)[keyof typeof SESSION_TYPES];

/** Which sessions an attendee's registration allows. Anonymous users have no attendee id. */
export interface AttendeeSessionFilters {
  attendeeId?: string | null;
  /** Ids of the optional sessions that the registration includes. */
  associatedOptionalSessions?: string[];
  /** Ids of the optional sessions that the attendee can choose. Only used with `limitOptionalSessionsToSelect`. */
  availableOptionalSessions?: string[];
  limitOptionalSessionsToSelect?: boolean;
  registrationTypeId?: string;
}

export interface SessionFilter {
  /** Includes only sessions that this attendee has a schedule entry for. */
  attendeeId?: string;
  searchTerm?: string | null;
  /** The full-text index to search. */
  indexName?: string;
  startDate?: string;
  endDate?: string;
  sessionType?: SessionType;
  featuredSession?: boolean;
  /** Includes all sessions that overlap with the dates, and not only those that start between them. */
  includeOverlapping?: boolean;
  sessionIds?: string[];
  dates?: { start?: string; end?: string }[];
  times?: HoursOfDay[];
  categories?: string[];
  speakers?: string[];
  locations?: string[];
  customFilters?: Record<string, CustomFilterOption[]>;
  attendeeSessionFilters?: AttendeeSessionFilters;
  /** Includes sessions for which the attendee is registered, even if `attendeeSessionFilters` excludes them. */
  alwaysFetchEnrolledSessions?: boolean;
}

/**
 * Hours of the day in UTC, valid from `start` to `end`. When the clocks change, the same local hours become other
 * hours in UTC.
 */
export interface HoursOfDay {
  /** Start of each hour in UTC, from 0 up to 24. Fractions are possible: 6.5 is 6:30. */
  hours: number[];
  start?: string;
  end?: string;
}

interface CustomFilterOption {
  id: string;
  text: string;
}

export const expressionForFilterBySessionIds = (ids: string[]): Expression =>
  exprKeyInArray('sessionDoc.id', ids);

/** Matches the sessions that the user may see. */
export function attendeeSessionFilterExpression({
  attendeeId,
  associatedOptionalSessions = [],
  availableOptionalSessions = [],
  limitOptionalSessionsToSelect = false,
  registrationTypeId = NO_REGISTRATION_TYPE,
}: AttendeeSessionFilters): Expression {
  if (!attendeeId) return equals('sessionDoc.displayOnAgenda', true);

  const isIncluded = anyOf(
    equals('sessionDoc.isIncluded', true),
    associatedOptionalSessions.length && expressionForFilterBySessionIds(associatedOptionalSessions),
  );
  if (limitOptionalSessionsToSelect && !availableOptionalSessions.length) return isIncluded;

  const isOpen = allOf(
    equals('sessionDoc.isOpenForPlexa', true),
    anyOf(
      expression('sessionDoc.associatedRegistrationTypes LENGTHEQUALTO 0'),
      includes('sessionDoc.associatedRegistrationTypes', registrationTypeId.toLowerCase()),
    ),
    limitOptionalSessionsToSelect && expressionForFilterBySessionIds(availableOptionalSessions),
  );
  return isIncluded.or(isOpen);
}

export function sessionFilterExpression(filter: SessionFilter): Expression {
  const { attendeeId, searchTerm, sessionType, featuredSession, attendeeSessionFilters } = filter;
  const { indexName = sessionFtsIndex.name, sessionIds = [], locations = [], customFilters = {} } = filter;
  return allOf(
    equals('sessionDoc.type', 'Session'),
    attendeeId && equals('scheduleDoc.attendeeId', attendeeId),
    filter.includeOverlapping ? reachesInto(filter) : startsWithin(filter),
    locations.length && exprKeyInArray('sessionDoc.locationId', locations),
    ...Object.values(customFilters).map((options) => anyOf(...options.map(hasCustomOption))),
    sessionType === SESSION_TYPES.INCLUDED && equals('sessionDoc.isIncluded', true),
    sessionType === SESSION_TYPES.OPTIONAL && equals('sessionDoc.isIncluded', false),
    searchTerm && fullTextSearch(`sessionDoc.${indexName}`).matchesAll(searchTerm),
    featuredSession && equals('sessionDoc.isFeaturedSession', true),
    featuredSession && compare('sessionDoc.endTime', '>', formatDate(getServerTime())),
    sessionIds.length && expressionForFilterBySessionIds(sessionIds),
    attendeeSessionFilters &&
      anyOf(
        attendeeSessionFilterExpression(attendeeSessionFilters),
        filter.alwaysFetchEnrolledSessions && isRegistered,
      ),
  );
}

const reachesInto = ({ startDate, endDate }: SessionFilter) =>
  allOf(
    endDate && compare('sessionDoc.startTime', '<=', endDate),
    startDate && compare('sessionDoc.endTime', '>=', startDate),
  );

const startsWithin = ({
  startDate,
  endDate,
  dates = [],
  times = [],
  categories = [],
  speakers = [],
}: SessionFilter) =>
  allOf(
    startsBetween(startDate, endDate),
    anyOf(...dates.map(({ start, end }) => startsBetween(start, end))),
    anyOf(
      ...times.map(({ hours, start, end }) =>
        allOf(
          anyOf(...hours.map((hour) => isInHour('sessionDoc.startTime', hour))),
          startsBetween(start, end),
        ),
      ),
    ),
    categories.length && exprKeyInArray('sessionDoc.categoryId', categories),
    anyOf(...speakers.map((speaker) => includes('sessionDoc.speakers', speaker))),
  );

const startsBetween = (start?: string | null, end?: string | null) =>
  allOf(
    start && compare('sessionDoc.startTime', '>=', start),
    end && compare('sessionDoc.startTime', '<', end),
  );

/**
 * Matches sessions with this option in a custom field. The option's id consists of its text, "-" and the field's id.
 * In sessions, the field's name contains that id without dashes.
 */
const hasCustomOption = ({ id, text }: CustomFilterOption) =>
  includes(`sessionDoc.sessionCustomField_${id.replace(`${text}-`, '').replace(/\W/g, '')}`, text);
