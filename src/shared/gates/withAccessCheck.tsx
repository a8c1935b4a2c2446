import type { ComponentType } from 'react';
import { AccessControlPolicy } from '@/account/accessPolicies';
import { type ScreenNavigation, useNavigation, useRouteName } from '@/components/navigationHooks';
import { useAccessPolicy } from './accessPolicy';
import { hoistScreenStatics, memoizeScreen, mergeProps } from './hoistScreenStatics';
import { LockedContent, LockedScreen } from './LockedContent';
import { type AuthStatus, useAuthStatus } from './withAuthStatus';

type Added = AuthStatus & { navigation: ScreenNavigation };

/**
 * Keeps a screen for attendees who are logged in, where the event's access policies lock it. Without a policy
 * name the one for the screen's own route counts.
 */
export function withAccessCheck<Props extends object>(
  Screen: ComponentType<Props>,
  policyName?: string,
  Fallback: ComponentType = LockedScreen,
): ComponentType<Omit<Props, keyof Added>> {
  const Content = memoizeScreen(Screen);
  return hoistScreenStatics(Screen, 'WithAccessCheck', (props: Omit<Props, keyof Added>) => {
    const status = useAuthStatus();
    const navigation = useNavigation();
    const policy = useAccessPolicy(status.eventId, policyName, useRouteName());
    const isReplaced = policy?.onAnonymous === AccessControlPolicy.onAnonymous.RENDER;
    return (
      // Also without a policy: the planner's next lock would otherwise mount the screen anew for attendees.
      <LockedContent
        isLoggedIn={!policy || status.isLoggedIn}
        contentIsLockedComponent={isReplaced && <Fallback />}
      >
        <Content {...mergeProps<Props, Added>(props, { ...status, navigation })} />
      </LockedContent>
    );
  });
}
