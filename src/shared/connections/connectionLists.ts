import type {
  ATTENDEE_CONNECTION_FRAGMENT,
  SEARCH_ATTENDEE_CONNECTIONS,
} from '@/graphql/operations/attendeeDirectory';
import type { Translate } from '@/localization/translate';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import type { ResultOf } from '@/services/gql';
import { formatPerson } from '../people/formatPerson';

export const MAX_SIZE = 20;

// Apollo caches a list under its variables, so screens share one only if they query it with exactly these criteria.
export const PENDING_CRITERIA = { status: ATTENDEE_CONNECTION_STATUS.PENDING, limit: MAX_SIZE } as const;
export const CONNECTED_CRITERIA = { status: ATTENDEE_CONNECTION_STATUS.CONNECTED, limit: MAX_SIZE } as const;

export type ConnectionCriteria = typeof PENDING_CRITERIA | typeof CONNECTED_CRITERIA;
export type AttendeeConnection = ResultOf<typeof ATTENDEE_CONNECTION_FRAGMENT>;
type SearchResult = ResultOf<typeof SEARCH_ATTENDEE_CONNECTIONS>;

/** Converts a connection to an item for rows and cards. The item's `id` is that of the other attendee. */
export function toListItem(
  connection: AttendeeConnection,
  connectionStatus: ConnectionCriteria['status'],
  translate: Translate,
) {
  const firstName = connection.firstName ?? '';
  const lastName = connection.lastName ?? '';
  const fullName = formatPerson.fullName({ person: { firstName, lastName }, translate });
  return {
    ...connection,
    id: connection.attendeeId ?? '',
    contactId: connection.contactId ?? '',
    firstName,
    lastName,
    fullName,
    connectionStatus,
    listItemText: fullName,
    listItemTextOptional1: connection.title ?? undefined,
    listItemTextOptional2: connection.company ?? undefined,
    profileImage: connection.profileImageUrl ?? undefined,
  };
}

export type ConnectionListItem = ReturnType<typeof toListItem>;

/**
 * Appends the page that was loaded with the token. Returns the list unchanged if the page no longer follows its end,
 * because a refetch has replaced the list in the meantime.
 */
export function appendPage(list: SearchResult, next: SearchResult, token: string): SearchResult {
  const loaded = list.searchAttendeeConnections;
  const page = next.searchAttendeeConnections;
  if (!page?.data || loaded?.paging?.nextToken !== token) return list;
  const entries = loaded.data ?? [];
  const known = new Set(entries.map(({ id }) => id));
  const data = [...entries, ...page.data.filter(({ id }) => !known.has(id))];
  return { searchAttendeeConnections: { ...page, data } };
}
