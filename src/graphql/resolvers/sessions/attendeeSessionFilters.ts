import type { EventDatabase } from '@/database/eventDatabase';
import { NO_REGISTRATION_TYPE } from '@/database/people/attendeeConstants';
import { getRegistrationPath } from '@/database/people/registrationPathQueries';
import type { AttendeeSessionFilters } from '@/database/sessions/sessionFilters';
import type { StoredDocument } from '@/platform/documents/types';
import { textsIn } from '@/services/lists';

interface Registration {
  registrationTypeId?: string | null;
  registrationPathId?: string | null;
  admissionItemId?: string | null;
}

type AdmissionItem = Pick<
  AttendeeSessionFilters,
  'associatedOptionalSessions' | 'availableOptionalSessions' | 'limitOptionalSessionsToSelect'
>;

/** What the user's registration says about sessions: which ones there are to see, and to choose from. */
export async function getFilterDataAndRegistrationPathForUser(
  database: EventDatabase,
): Promise<AttendeeSessionFilters & { registrationPath: StoredDocument }> {
  const user = await database.getDocument<{ attendeeId?: string | null }>('UserData');
  const attendeeId = user?.attendeeId ?? undefined;
  const registration = attendeeId
    ? await database.getDocument<Registration>('AttendeeLocal', attendeeId)
    : undefined;
  const admissionItemId = registration?.admissionItemId?.toLowerCase();
  const admissionItem = admissionItemId
    ? await database.getDocument<AdmissionItem>('AdmissionItem', admissionItemId)
    : undefined;
  return {
    attendeeId,
    registrationTypeId: registration?.registrationTypeId?.toLowerCase() || NO_REGISTRATION_TYPE,
    associatedOptionalSessions: textsIn(admissionItem?.associatedOptionalSessions),
    availableOptionalSessions: textsIn(admissionItem?.availableOptionalSessions),
    limitOptionalSessionsToSelect: admissionItem?.limitOptionalSessionsToSelect ?? false,
    registrationPath: (await getRegistrationPath(database, registration?.registrationPathId)) ?? {},
  };
}
