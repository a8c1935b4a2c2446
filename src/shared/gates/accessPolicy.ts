import { useContext } from 'react';
import type { AccessPolicy } from '@/account/accessPolicies';
import { AuthManager } from '@/account/authManager';
import { SettingsContext } from '@/theme';

/** Returns the event's access policy with the given name or, without a name, the one that covers the route. */
export function findAccessPolicy(
  eventId: string,
  policyName: string | undefined,
  routeName: string | undefined,
): AccessPolicy | null | undefined {
  const authManager = AuthManager.getInstance();
  if (policyName) return authManager.getACLPolicy(eventId, policyName);
  return routeName ? authManager.getACLPolicyForRoute(eventId, routeName) : null;
}

/**
 * Does the same as `findAccessPolicy`, and renders the caller again when the event's settings change: the organiser may
 * lock or unlock an open screen.
 */
export const useAccessPolicy: typeof findAccessPolicy = (...search) => {
  useContext(SettingsContext);
  return findAccessPolicy(...search);
};
