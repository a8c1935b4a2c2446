import type { ComponentType } from 'react';
import { AccessControlPolicy } from '@/account/accessPolicies';
import { type ScreenNavigation, useNavigation, useRouteName } from '@/components/navigationHooks';
import { useAccessPolicy } from './accessPolicy';
import { hoistScreenStatics, memoizeScreen, mergeProps } from './hoistScreenStatics';
import { LockedContent, LockedScreen } from './LockedContent';
import { type AuthStatus, useAuthStatus } from './withAuthStatus';

type Added = AuthStatus & { navigation: ScreenNavigation };

/**
 * Hides a screen from anonymous users if one of the event's access policies locks it: the policy with the given name
 * or, without a name, the one for the screen's route.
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
      // Wraps the screen even if there is no policy. Otherwise, it would remount for logged-in attendees when the
      // organiser locks it.
      <LockedContent
        isLoggedIn={!policy || status.isLoggedIn}
        contentIsLockedComponent={isReplaced && <Fallback />}
      >
        <Content {...mergeProps<Props, Added>(props, { ...status, navigation })} />
      </LockedContent>
    );
  });
}
