import { useContext } from 'react';
import type { AccessPolicy } from '@/account/accessPolicies';
import { AuthManager } from '@/account/authManager';
import { SettingsContext } from '@/theme';

/** The event's policy of that name, else the one that covers the route. */
export function findAccessPolicy(
  eventId: string,
  policyName: string | undefined,
  routeName: string | undefined,
): AccessPolicy | null | undefined {
  const authManager = AuthManager.getInstance();
  if (policyName) return authManager.getACLPolicy(eventId, policyName);
  return routeName ? authManager.getACLPolicyForRoute(eventId, routeName) : null;
}

/** The same for a screen that is open: the planner may lock it, or unlock it, while people look at it. */
export const useAccessPolicy: typeof findAccessPolicy = (...search) => {
  useContext(SettingsContext);
  return findAccessPolicy(...search);
};
