import type { Expression } from '@/platform/documentDatabase';
import type { StoredDocument } from '@/platform/documentDatabase/types';
import { allOf, compare, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { appointmentFtsIndex } from '../indexes';
import { exprKeyInArray, queryBuilder, selectDocuments } from '../queryBuilder';

const { fullTextSearch } = queryBuilder;

export interface AppointmentFilters {
  appointmentIds?: string[] | null;
  attendeeAppointmentStatusList?: string[] | null;
  isRequester?: boolean | null;
  /** Appointments that end before this are left out. */
  startTime?: string | null;
  /** Appointments that start after this are left out. */
  endTime?: string | null;
  searchTerm?: string | null;
  /** The full-text index to search. */
  indexName?: string;
  appointmentTypes?: string[] | null;
  attendeeId?: string | null;
}

const expressionForFilterByAppointmentIds = (ids: string[]): Expression => exprKeyInArray('id', ids);

const filterAppointmentTypes = (types: string[]): Expression => exprKeyInArray('appointmentType', types);

/** Returns the matching appointments, sorted by start time. */
export async function getFilteredAttendeeAppointments({
  database,
  limit,
  appointmentIds,
  attendeeAppointmentStatusList: statuses,
  isRequester,
  startTime,
  endTime,
  searchTerm,
  indexName = appointmentFtsIndex.name,
  appointmentTypes,
  attendeeId,
}: AppointmentFilters & { database: EventDatabase; limit: number }): Promise<StoredDocument[]> {
  const filter = allOf(
    equals('type', 'AttendeeAppointment'),
    equals('isDeleted', false),
    statuses?.length && exprKeyInArray('attendeeAppointmentStatus', statuses),
    appointmentIds?.length && expressionForFilterByAppointmentIds(appointmentIds),
    typeof isRequester === 'boolean' && equals('isRequester', isRequester),
    searchTerm && fullTextSearch(indexName).matchesAll(searchTerm),
    endTime && compare('startTime', '<=', endTime),
    startTime && compare('endTime', '>=', startTime),
    appointmentTypes?.length && filterAppointmentTypes(appointmentTypes),
    attendeeId && equals('inviteeStub', attendeeId),
  );
  return database.query(selectDocuments(filter).orderBy('startTime').limit(limit).build());
}
