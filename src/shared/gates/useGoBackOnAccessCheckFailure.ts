import { AccessControlPolicy } from '@/account/accessPolicies';
import { AuthManager } from '@/account/authManager';
import { useAppState } from '@/components/device/useAppState';
import { useNavigationRef, useRouteName } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { findAccessPolicy } from './accessPolicy';

/**
 * Sends users from a restricted screen to the home tab if their login has ended by the time the app becomes active
 * again.
 */
export function useGoBackOnAccessCheckFailure(policyName?: string): void {
  const { environment, eventId } = useEventContext();
  const navigation = useNavigationRef();
  const routeName = useRouteName();

  useAppState({
    didBecomeActive: () => {
      const policy = findAccessPolicy(eventId, policyName, routeName);
      const isRestricted = policy?.policy === AccessControlPolicy.policy.RESTRICTED;
      if (!isRestricted || AuthManager.getInstance().isLoggedInAsAttendee(eventId)) return;
      NavigationActions.navigateToHomeTab(environment, eventId);
      NavigationActions.resetOnLogout(navigation);
    },
  });
}
