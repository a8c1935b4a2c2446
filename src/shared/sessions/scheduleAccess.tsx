import type { ComponentType } from 'react';
import { useAccessPolicy } from '../gates/accessPolicy';
import { LockedScreen } from '../gates/LockedContent';
import { withAccessCheck } from '../gates/withAccessCheck';
import { useAuthStatus } from '../gates/withAuthStatus';

const POLICY = 'LockedSchedule';

/** Whether the event keeps its sessions from this person until they log in. */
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

/** Keeps whatever shows the event's sessions from visitors, where the schedule needs a login. */
export const withScheduleAccess = <Props extends object>(
  Screen: ComponentType<Props>,
  Fallback: ComponentType = LockedSchedule,
) => withAccessCheck(Screen, POLICY, Fallback);
