import type { GET_ATTENDEES_ONLINE } from '@/graphql/operations/attendeeDirectory';
import { mapAttendeeOnlineToAttendeeCBModel } from '@/graphql/resolvers/people/attendeeMapping';
import type { Translate } from '@/localization/translate';
import type { ResultOf } from '@/services/gql';
import { formatPerson } from '../people/formatPerson';

export type SearchResponse = ResultOf<typeof GET_ATTENDEES_ONLINE>;
type FoundAttendee = NonNullable<NonNullable<SearchResponse['searchAttendees']>['data']>[number];

/**
 * Joins the first page with the later ones that follow it. An attendee who has moved to another page between two
 * requests is listed once.
 */
export function joinSearchPages(
  first: SearchResponse | undefined,
  later: ReadonlyMap<string, SearchResponse>,
) {
  const attendees = new Map<string, FoundAttendee>();
  const unvisited = new Map(later);
  let pagination = first?.searchAttendees?.pagination;
  for (let page = first?.searchAttendees; page?.data; ) {
    pagination = page.pagination;
    for (const attendee of page.data) attendees.set(attendee.id, attendee);
    const token = pagination?.nextToken ?? '';
    page = unvisited.get(token)?.searchAttendees;
    unvisited.delete(token);
  }
  return { attendees: [...attendees.values()], pagination };
}

interface RowOptions {
  sortBy?: string;
  withConnectionStatus: boolean;
  translate: Translate;
}

function toRow(found: FoundAttendee, { sortBy, withConnectionStatus, translate }: RowOptions) {
  const attendee = mapAttendeeOnlineToAttendeeCBModel(found);
  const names = { firstName: found.firstName ?? '', lastName: found.lastName ?? '' };
  const fullName = formatPerson.fullName({ person: names, sortBy, translate });
  return {
    ...attendee,
    ...names,
    id: found.id,
    connectionStatus: (withConnectionStatus && found.connectionStatus) || undefined,
    profileImage: attendee.profileImageUrl ?? undefined,
    fullName,
    listItemText: fullName,
    listItemTextOptional1: attendee.title ?? undefined,
    listItemTextOptional2: attendee.company ?? undefined,
  };
}

export type AttendeeRow = ReturnType<typeof toRow>;

/**
 * Returns a function that converts records to rows. It creates each record's row only once, so that adding a page costs
 * the same however long the list is.
 */
export function createAttendeeRowMapper(options: RowOptions): (found: FoundAttendee) => AttendeeRow {
  const rows = new WeakMap<FoundAttendee, AttendeeRow>();
  return (found) => {
    const row = rows.get(found) ?? toRow(found, options);
    rows.set(found, row);
    return row;
  };
}
