import type { SessionSummary } from '@/components/scheduleList/scheduleRows';
import { NO_REGISTRATION_TYPE } from '@/database/people/attendeeConstants';
import type { Translate } from '@/localization/translate';
import type { AlertTexts } from './enrollmentAlerts';

/** Up to this percentage of free seats, attendees are warned that they may not get their seat back. */
const LIMITED_CAPACITY_PERCENTAGE = 50;

/** Whether the session is open to attendees with this registration type. */
function filterSessionbyUserRegTypeId(
  { associatedRegistrationTypes: types }: SessionSummary,
  registrationTypeId?: string | null,
): boolean {
  const ownType = registrationTypeId?.toLowerCase() || NO_REGISTRATION_TYPE;
  return !types?.length || types.some((type) => type.toLowerCase() === ownType);
}

/** Returns the warning for an attendee who removes a session that they may not get back. */
export function getRemovalWarning(
  session: SessionSummary,
  registrationTypeId: string | null | undefined,
  translate: Translate,
): AlertTexts | undefined {
  if (!filterSessionbyUserRegTypeId(session, registrationTypeId)) {
    return {
      headerText: translate('SessionEnrolment-Errors-RemoveSession-Header'),
      bodyText: translate('SessionEnrollment-RegType-Session-Removal-Alert'),
    };
  }
  if (!session.isInSchedule) return undefined;
  if (!session.isOpenForPlexa) {
    return {
      headerText: translate('SessionEnrollment-Closed-Session-Removal-Alert-Header'),
      bodyText: translate('SessionEnrollment-Closed-Session-Removal-Alert'),
    };
  }
  if (session.isCapacityFull) {
    return {
      headerText: translate('SessionEnrollment-CapacityFull-Session-Removal-Alert-Header'),
      bodyText: translate('SessionEnrollment-CapacityFull-Session-Removal-Alert'),
    };
  }
  const percentage = Number(session.remainingCapacityInPercentage);
  if (!(percentage > 0 && percentage <= LIMITED_CAPACITY_PERCENTAGE)) return undefined;
  return {
    headerText: translate('SessionEnrollment-LimitedCapacity-Session-Removal-Alert-Header'),
    bodyText: translate('SessionEnrollment-LimitedCapacity-Session-Removal-Alert', { percentage }),
  };
}
