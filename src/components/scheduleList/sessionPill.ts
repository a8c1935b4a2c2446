import type { TextKey } from '@/localization/textKey';
import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';

interface SessionPill {
  translationKey?: TextKey;
  badgeVariant?: 'secondary';
}

/** The pills by priority. A session only shows the first one whose flag is set. */
const PILLS: [keyof EnrollmentPermissions, SessionPill][] = [
  ['showRequiredPill', { translationKey: 'SessionListItem-RequiredPill-Text' }],
  ['showFeePill', { translationKey: 'SessionListItem-SessionFeePill-Text' }],
  ['showClosedPill', { translationKey: 'SessionListItem-ClosedPill-Text' }],
  [
    'showCapacityFullPill',
    { translationKey: 'SessionListItem-CapacityFullPill-Text', badgeVariant: 'secondary' },
  ],
  ['showLimitedSeatsPill', { translationKey: 'SessionListItem-LimitedSeatsPill-Text' }],
  ['showCompletedPill', { translationKey: 'SessionListItem-CompletedPill-Text' }],
];

export const getSessionItemBadgeTranslationKeyAndVariant = (
  flags?: EnrollmentPermissions | null,
): SessionPill => PILLS.find(([flag]) => flags?.[flag])?.[1] ?? {};
