import type { TextKey } from '@/localization/textKey';
import type { Translate } from '@/localization/translate';
import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';
import type { DetailedSession } from '../sessionQuery';

type Standing = Pick<
  DetailedSession,
  'enrollmentPermissions' | 'isInSchedule' | 'remainingCapacityInPercentage'
>;

export interface StatusMessage {
  label: string;
  /** Whether the message is shown below the button for adding the session (caption) or instead of it (block). */
  badge: 'caption' | 'block';
  variant?: 'secondary';
}

/** The percentage of free seats at or below which the message is highlighted. */
const ALERT_PERCENTAGE = 25;

/** Returns the most important message about adding the session, or undefined if there is none. */
export function getSessionInformationMessage(
  { enrollmentPermissions, isInSchedule, remainingCapacityInPercentage }: Standing,
  isSessionActive: boolean,
  translate: Translate,
): StatusMessage | undefined {
  const flags = {
    ...enrollmentPermissions,
    showCompletedPill: enrollmentPermissions.showCompletedPill && !isSessionActive,
  };
  const unlessJoined = isInSchedule ? 'caption' : 'block';
  const messages: [keyof EnrollmentPermissions, TextKey, StatusMessage['badge']][] = [
    ['showRequiredPill', 'SessionDetail-Included', 'block'],
    ['showFeePill', isInSchedule ? 'SessionDetail-HasFee-InSchedule' : 'SessionDetail-HasFee', 'block'],
    ['showCapacityFullPill', 'SessionDetail-CapacityFull', unlessJoined],
    ['showLimitedSeatsPill', 'SessionDetail-LimitedSeats', 'caption'],
    ['showClosedPill', 'Schedule-SessionDetail-Status-Closed', unlessJoined],
    ['showCompletedPill', 'Schedule-SessionDetail-Status-Completed', 'block'],
  ];
  const message = messages.find(([flag]) => flags[flag]);
  if (!message) return undefined;

  const [, key, badge] = message;
  const percentage = Number(remainingCapacityInPercentage);
  const isAlarming =
    flags.showCapacityFullPill || (flags.showLimitedSeatsPill && percentage <= ALERT_PERCENTAGE);
  return { label: translate(key, { percentage }), badge, variant: isAlarming ? 'secondary' : undefined };
}

export function formatDuration(startTime: string, endTime: string, translate: Translate): string | undefined {
  const inMinutes = Math.floor((Date.parse(endTime) - Date.parse(startTime)) / 60_000);
  if (!(inMinutes >= 0)) return undefined;
  const minutes = inMinutes % 60;
  const hours = Math.floor(inMinutes / 60) % 24;
  const days = Math.floor(inMinutes / (24 * 60));
  const unit = days > 0 ? 'Days' : hours > 0 ? 'Hours' : 'Minutes';
  // Removes the spaces that the texts have before a comma or around an empty part.
  return translate(`Universal-Duration-${unit}`, { days, hours, minutes })
    .replace(/ +([ ,])/g, '$1')
    .trim();
}
