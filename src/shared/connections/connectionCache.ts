/*
 * Keeps several cached results in step when a connection changes. `writeConnection` covers the
 * user's own side: the pending and connected lists, the attendee's entry and the recommendations.
 * The last two functions edit the connections of another attendee instead. The user's own lists
 * match people by contact id, the other results by attendee id, so a caller that changes a status
 * must supply both.
 */
import type { ApolloCache } from '@apollo/client';
import { getCacheId } from '@/graphql/cache/cacheEntries';
import {
  type ATTENDEE_MUTUAL_CONNECTION_FRAGMENT,
  GET_ATTENDEE_RECOMMENDATIONS,
  SEARCH_ATTENDEE_CONNECTIONS,
  SEARCH_ATTENDEE_MUTUAL_CONNECTIONS,
} from '@/graphql/operations/attendeeDirectory';
import type { AttendeeProfile } from '@/graphql/resolvers/people/attendeeMapping';
import type { ATTENDEE_CONNECTION_STATUS } from '@/services/connectionStatus';
import type { ResultOf } from '@/services/gql';
import {
  type AttendeeConnection,
  CONNECTED_CRITERIA,
  type ConnectionCriteria,
  MAX_SIZE,
  PENDING_CRITERIA,
} from './connectionLists';

// Updates cached connections after the user's own actions, so that open screens show them at once. Lists that aren't
// cached yet are left alone: they are loaded when a screen first queries them.

export type ConnectionStatusKey = keyof typeof ATTENDEE_CONNECTION_STATUS;
type MutualConnection = ResultOf<typeof ATTENDEE_MUTUAL_CONNECTION_FRAGMENT>;

function writeStatus(cache: ApolloCache, attendeeId: string, connectionStatus: ConnectionStatusKey): unknown {
  let previous: unknown;
  cache.modify({
    id: getCacheId('Attendee', attendeeId),
    fields: {
      // Apollo calls this only for a field that the entry already holds. Otherwise nothing is
      // written, and `previous` stays undefined.
      connectionStatus(status) {
        previous = status;
        return connectionStatus;
      },
    },
  });
  // Recommendations hold a status of their own, so it has to be written there too.
  cache.updateQuery({ query: GET_ATTENDEE_RECOMMENDATIONS }, (result) => {
    const list = result?.getAttendeeRecommendations;
    // Returning undefined makes `updateQuery` write nothing.
    if (!list?.data) return;
    const data = list.data.map((entry) => (entry.id === attendeeId ? { ...entry, connectionStatus } : entry));
    return { getAttendeeRecommendations: { ...list, data } };
  });
  return previous;
}

/**
 * The cache holds a separate result for each set of variables, so `criteria` must equal those of
 * the screens' query. A cached list whose data is null counts as empty and can still receive
 * entries.
 */
function changeList(
  cache: ApolloCache,
  criteria: ConnectionCriteria,
  change: (entries: AttendeeConnection[]) => AttendeeConnection[],
): void {
  cache.updateQuery({ query: SEARCH_ATTENDEE_CONNECTIONS, variables: { criteria } }, (result) => {
    const list = result?.searchAttendeeConnections;
    if (!list) return;
    return { searchAttendeeConnections: { ...list, data: change(list.data ?? []) } };
  });
}

const without = (entries: AttendeeConnection[], contactId: string | null) =>
  entries.filter((entry) => entry.contactId !== contactId);

export function removeInvitation(cache: ApolloCache, contactId: string): void {
  changeList(cache, PENDING_CRITERIA, (entries) => without(entries, contactId));
}

/** Returns the cached list of pending invitations, or nothing if it hasn't been loaded. */
export function readInvitations(cache: ApolloCache): readonly AttendeeConnection[] | null | undefined {
  const variables = { criteria: PENDING_CRITERIA };
  const list = cache.readQuery({ query: SEARCH_ATTENDEE_CONNECTIONS, variables });
  return list?.searchAttendeeConnections?.data;
}

/** Appends invitations that the list lacks. At its top, they would move the row that the user is about to press. */
export function addInvitations(cache: ApolloCache, invitations: readonly AttendeeConnection[]): void {
  changeList(cache, PENDING_CRITERIA, (entries) => {
    // For example, adding B and C to a list of A and B gives A, B, C. The set isn't extended along
    // the way, so `invitations` itself must not repeat a contact.
    const listed = new Set(entries.map(({ contactId }) => contactId));
    return [...entries, ...invitations.filter(({ contactId }) => !listed.has(contactId))];
  });
}

/** Moves an invitation to the top of the connections. */
function acceptInvitation(cache: ApolloCache, contactId: string): void {
  // Must be read before the removal, because the pending list is the only source of the entry that
  // moves to the connections.
  const accepted = readInvitations(cache)?.find((entry) => entry.contactId === contactId);
  removeInvitation(cache, contactId);
  // Without a cached invitation there is no entry to insert, and the connections stay as they are.
  // Otherwise an older entry of the same contact is dropped first, so that the contact isn't
  // listed twice.
  if (accepted)
    changeList(cache, CONNECTED_CRITERIA, (entries) => [accepted, ...without(entries, contactId)]);
}

/**
 * Writes a connection's status to the attendee's cache entry and to the lists. Returns the previous status, or
 * undefined if the attendee isn't cached.
 */
export function writeConnection(
  cache: ApolloCache,
  { id, contactId }: { id: string; contactId: string },
  status: ConnectionStatusKey,
): unknown {
  if (status === 'CONNECTED') {
    acceptInvitation(cache, contactId);
  } else {
    // A pending invitation stays in its list, and any other status that isn't connected removes
    // it. In both cases the contact leaves the connections.
    if (status !== 'PENDING') removeInvitation(cache, contactId);
    changeList(cache, CONNECTED_CRITERIA, (entries) => without(entries, contactId));
  }
  return writeStatus(cache, id, status);
}

/**
 * `growth` is the change in the total count, given separately because the total can exceed the
 * number of entries loaded. `change` returns the array it was given to signal that nothing
 * changed.
 */
function changeConnectionsOf(
  cache: ApolloCache,
  attendeeId: string,
  growth: number,
  change: (entries: MutualConnection[]) => MutualConnection[],
): void {
  // Part of the cache key, so the limit must match that of the query whose result is to change.
  const variables = { attendeeId, criteria: { limit: MAX_SIZE } };
  cache.updateQuery({ query: SEARCH_ATTENDEE_MUTUAL_CONNECTIONS, variables }, (result) => {
    const list = result?.searchAttendeeMutualConnections;
    const entries = list?.data ?? [];
    const data = change(entries);
    // Compares identity, not content: the same array leaves both the list and its total untouched.
    if (!list || data === entries) return;
    // A missing total counts as 0, and the result can't go below that: 5 + 1 gives 6, but 0 - 1
    // gives 0.
    const totalCount = Math.max(0, (list.paging?.totalCount ?? 0) + growth);
    const paging = list.paging && { ...list.paging, totalCount };
    return { searchAttendeeMutualConnections: { ...list, paging, data } };
  });
}

export function addUserToConnectionsOf(
  cache: ApolloCache,
  attendeeId: string,
  user: Partial<AttendeeProfile>,
): void {
  // The profile may be partial, and without an id the entry could be neither recognised as a
  // duplicate nor removed later.
  if (!user.id) return;
  // Fields that the profile lacks are filled with null or a blank instead of being left out,
  // because Apollo can't serve a query in full from an entry with missing fields.
  const entry = {
    __typename: 'AttendeeMutualConnection',
    id: user.id,
    attendeeId: user.id,
    createdDate: '',
    salutation: '',
    contactId: user.contactId ?? null,
    firstName: user.firstName ?? null,
    lastName: user.lastName ?? null,
    designation: user.designation ?? null,
    title: user.title ?? null,
    company: user.company ?? null,
    profileImageUrl: user.profileImageUrl ?? null,
    mutual: false,
  };
  // Returns the same array if the user is already listed, so that a repeated call doesn't raise
  // the total again.
  changeConnectionsOf(cache, attendeeId, 1, (entries) =>
    entries.some((listed) => listed.attendeeId === entry.id) ? entries : [...entries, entry],
  );
}

export function removeFromConnectionsOf(cache: ApolloCache, attendeeId: string, removedId: string): void {
  // Checks both ids of an entry. Entries added above carry the user's id in both, so either would
  // find them.
  changeConnectionsOf(cache, attendeeId, -1, (entries) =>
    entries.filter((entry) => entry.attendeeId !== removedId && entry.id !== removedId),
  );
}
