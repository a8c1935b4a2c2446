import type {
  ATTENDEE_CONNECTION_FRAGMENT,
  SEARCH_ATTENDEE_CONNECTIONS,
} from '@/graphql/operations/attendeeDirectory';
import type { Translate } from '@/localization/translate';
import { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import type { ResultOf } from '@/services/gql';
import { formatPerson } from '../people/formatPerson';

export const MAX_SIZE = 20;

// Screens share a list in the cache only as long as they ask with exactly these.
export const PENDING_CRITERIA = { status: ATTENDEE_CONNECTION_STATUS.PENDING, limit: MAX_SIZE } as const;
export const CONNECTED_CRITERIA = { status: ATTENDEE_CONNECTION_STATUS.CONNECTED, limit: MAX_SIZE } as const;

export type ConnectionCriteria = typeof PENDING_CRITERIA | typeof CONNECTED_CRITERIA;
export type AttendeeConnection = ResultOf<typeof ATTENDEE_CONNECTION_FRAGMENT>;
type SearchResult = ResultOf<typeof SEARCH_ATTENDEE_CONNECTIONS>;

/** A connection as rows and cards show it. It goes by the other attendee's id. */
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

/** The list with the page that the token led to, unless the list was read anew and no longer ends there. */
export function appendPage(list: SearchResult, next: SearchResult, token: string): SearchResult {
  const loaded = list.searchAttendeeConnections;
  const page = next.searchAttendeeConnections;
  if (!page?.data || loaded?.paging?.nextToken !== token) return list;
  const entries = loaded.data ?? [];
  const known = new Set(entries.map(({ id }) => id));
  const data = [...entries, ...page.data.filter(({ id }) => !known.has(id))];
  return { searchAttendeeConnections: { ...page, data } };
}
