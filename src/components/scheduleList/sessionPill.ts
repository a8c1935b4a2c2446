import type { TextKey } from '@/localization/textKey';
import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';

interface SessionPill {
  translationKey?: TextKey;
  badgeVariant?: 'secondary';
}

/** The first whose flag is set wins. */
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
