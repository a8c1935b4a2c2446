/** A session as queries return it. Fields that the document doesn't have are missing. */
export interface SessionRow {
  id: string;
  type: string;
  eventId?: string;
  name?: string | null;
  code?: string | null;
  description?: string | null;
  richTextDescription?: string | null;
  startTime?: string | null;
  endTime?: string | null;
  locationId?: string | null;
  locationName?: string | null;
  categoryId?: string | null;
  speakers?: string[] | null;
  attachmentCount?: number | null;
  documents?: unknown[] | null;
  channels?: unknown[] | null;
  associatedRegistrationTypes?: string[] | null;
  displayOnAgenda?: boolean | null;
  hasFees?: boolean | null;
  isFeaturedSession?: boolean | null;
  isIncluded?: boolean | null;
  isOpenForPlexa?: boolean | null;
  isOpenForRegistration?: boolean | null;
  /** From here to `lastModifiedDate`: fields of the user's schedule entry for the session, if there is one. */
  scheduleId?: string;
  attendeeId?: string;
  inviteeSessionStatus?: string | null;
  participant?: boolean | null;
  deleted?: boolean | null;
  createdDate?: string | null;
  lastModifiedDate?: string | null;
  categoryID?: string;
  categoryName?: string | null;
  sessionCapacityId?: string;
  totalCapacity?: number | null;
  remainingRegistrationsCount?: number | null;
}

interface Occupancy {
  isCapacityFull: boolean;
  /** Percentage of seats that are left, as an integer string. Null if the session is full or has no limit. */
  remainingCapacityInPercentage: string | null;
}

/**
 * A session row with its occupancy. `isIncluded` is also true for optional sessions that the attendee's registration
 * includes.
 */
export type SessionRecord = Omit<SessionRow, 'isIncluded' | 'isOpenForRegistration'> &
  Occupancy & { isIncluded: boolean };

export function shapeSessionRow(row: SessionRow, associatedOptionalSessions: string[] = []): SessionRecord {
  const { isOpenForRegistration, ...session } = row;
  return {
    ...session,
    ...getOccupancy(row),
    isIncluded: row.isIncluded || associatedOptionalSessions.includes(row.id),
    isOpenForPlexa: row.isOpenForPlexa ?? isOpenForRegistration,
  };
}

function getOccupancy({ totalCapacity: total, remainingRegistrationsCount: left }: SessionRow): Occupancy {
  if (!total || typeof left !== 'number')
    return { isCapacityFull: false, remainingCapacityInPercentage: null };
  const isCapacityFull = left <= 0;
  const hasShare = !isCapacityFull && total > 0;
  return {
    isCapacityFull,
    remainingCapacityInPercentage: hasShare ? String(Math.round((left * 100) / total)) : null,
  };
}
