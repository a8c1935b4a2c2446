import { batchReads } from '@/database/batchReads';
import {
  createEmptyPage,
  createPage,
  makeCursor,
  type Page,
  resolveCursorString,
} from '@/database/paging/pagination';
import { getFilteredSessions, getPaginatedSessions, getSession } from '@/database/sessions/sessionQueries';
import type { SessionRecord } from '@/database/sessions/sessionRows';
import { getDateTimeOverride } from '@/services/dates';
import type { ResultOf } from '@/services/gql';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { getCacheMonitor, getRelatedCacheMonitor } from '../../cacheMonitors';
import { getModel, type Model, syncGatewayFields } from '../../models';
import { SESSION_FRAGMENT } from '../../operations/sessions';
import type { ResolverContext, ResolverModule } from '../../resolverContext';
import { createResolverDefinition } from '../../resolverDefinition';
import { asEventField } from '../injectContext';
import { getFilterDataAndRegistrationPathForUser } from './attendeeSessionFilters';

interface PageArgs {
  /** The end of the page before. */
  cursor?: string | null;
  limit?: number;
}

const SESSION_QUERY = localGql(
  `
  query getSession($eventId: ID!, $id: ID!) {
    event(eventId: $eventId) @client {
      session(id: $id) @client {
        ...SessionFields
      }
    }
  }
`,
  [SESSION_FRAGMENT],
);

const getDefaults = () => ({
  eventId: null,
  name: null,
  code: null,
  description: null,
  richTextDescription: null,
  startTime: null,
  endTime: null,
  locationId: null,
  locationName: null,
  categoryId: null,
  categoryName: null,
  isFeaturedSession: false,
  displayOnAgenda: false,
  hasFees: false,
  isOpenForPlexa: false,
  participant: false,
  associatedRegistrationTypes: [],
  enrollmentPermissions: {},
});

function toSession(row: SessionRecord): ResultOf<typeof SESSION_FRAGMENT> {
  const { speakers, documents, inviteeSessionStatus, attachmentCount, scheduleId, ...session } = row;
  const isInSchedule = inviteeSessionStatus === 'REGISTERED' || row.isIncluded;
  const derived = {
    speakerIds: speakers ?? [],
    attachmentCount: attachmentCount || (documents?.length ?? 0),
    scheduleId: scheduleId ?? null,
    inviteeSessionStatus: null,
    isInSchedule,
  };
  return getModel({ ...session, ...derived }, getDefaults(), 'Session', syncGatewayFields);
}

const loadSession = batchReads(async (database, ids) => {
  const sessions = await getSession(database, ids, await getFilterDataAndRegistrationPathForUser(database));
  return new Map(sessions.map((session) => [session.id, session]));
});

export const sessionResolverDefinition = createResolverDefinition({
  gqlType: 'Session',
  cbType: 'Session',
  fragment: SESSION_FRAGMENT,
  query: SESSION_QUERY,
  queryDataLocators: ['event', 'session'],
  subscriptionType: 'documentChanges',
  getEventIdAndIdFromResolverArgs: (
    event: { id: string },
    { id, locale }: { id: string; locale?: string },
  ) => ({ eventId: event.id, id, locale }),
  loadFromRemote: (_eventId, id, { eventDatabase }) => loadSession(eventDatabase, id),
  getDataFromRemoteResponse: toSession,
  logger: new Logger('gqlSessionResolver'),
});

const { resolver: sessionResolver } = sessionResolverDefinition;

/** The sessions that the user may see, by their start. */
async function paginatedSessionsResolver(
  _event: { id: string },
  args: PageArgs,
  { eventDatabase }: ResolverContext,
): Promise<Page<'sessions', Model>> {
  const { cursor, limit } = args;
  const { data, hasNextPage } = await getPaginatedSessions({
    database: eventDatabase,
    cursor: cursor ? resolveCursorString(cursor) : null,
    limit,
    attendeeSessionFilters: await getFilterDataAndRegistrationPathForUser(eventDatabase),
  });
  const page = { type: 'Sessions', dataProperty: 'sessions' } as const;
  if (data.length === 0) return createEmptyPage(page);
  const nextCursor = makeCursor(data, SORT_FIELDS, SORT_KEYS);
  const sessions = data.map(toSession);
  return createPage({ ...page, data: sessions, currentCursor: cursor, nextCursor, hasNextPage, args });
}

/** What is on now, what comes next, and the day's last. */
async function eventGuideSessionsResolver(
  _event: { id: string },
  { timezone }: { timezone: string },
  { eventDatabase }: ResolverContext,
): Promise<Model[]> {
  const filters = await getFilterDataAndRegistrationPathForUser(eventDatabase);
  const sessions = await getFilteredSessions(
    eventDatabase,
    timezone,
    getDateTimeOverride() ?? Date.now(),
    filters,
  );
  return sessions.map(toSession);
}

const SORT_KEYS = {
  'sessionDoc.startTime': 'startTime',
  'sessionDoc.name': 'name',
  'sessionDoc.id': 'id',
};
const SORT_FIELDS = Object.keys(SORT_KEYS);

/** A schedule entry is filed under its session's and its attendee's id. */
const getSessionIdOfEntry = (entryId: string): string | undefined => {
  const [sessionId, ...others] = entryId.split('/');
  return others.length === 1 ? sessionId : undefined;
};

/** A session changes with its own document and with the user's entry for it. */
export const sessionCacheMonitors = [
  getCacheMonitor(sessionResolverDefinition),
  getRelatedCacheMonitor(sessionResolverDefinition, 'AttendeeSchedule', getSessionIdOfEntry),
];

export const sessionResolvers: ResolverModule = {
  Query: { session: asEventField(sessionResolver) },
  Event: {
    session: sessionResolver,
    sessionsPaginated: paginatedSessionsResolver,
    eventGuideSessions: eventGuideSessionsResolver,
  },
  monitors: sessionCacheMonitors,
};
