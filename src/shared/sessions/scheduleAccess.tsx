import type { ComponentType } from 'react';
import { useAccessPolicy } from '../gates/accessPolicy';
import { LockedScreen } from '../gates/LockedContent';
import { withAccessCheck } from '../gates/withAccessCheck';
import { useAuthStatus } from '../gates/withAuthStatus';

const POLICY = 'LockedSchedule';

/** Returns whether the user has to log in to see the event's sessions. */
export function useIsScheduleLocked(): boolean {
  const { eventId, isLoggedIn } = useAuthStatus();
  const policy = useAccessPolicy(eventId, POLICY, undefined);
  return Boolean(policy) && !isLoggedIn;
}

const LockedSchedule = () => (
  <LockedScreen
    title="Schedule-Title"
    text="Schedule-AllSessions-LoginPrompt-Body"
    link="Schedule-AllSessions-LoginPrompt-Link"
    testID="SessionList-EmptySet"
  />
);

/** Hides a screen with the event's sessions from anonymous users if the schedule requires a login. */
export const withScheduleAccess = <Props extends object>(
  Screen: ComponentType<Props>,
  Fallback: ComponentType = LockedSchedule,
) => withAccessCheck(Screen, POLICY, Fallback);
