import type { AccessPolicy } from '@/account/accessPolicies';
import { AuthManager } from '@/account/authManager';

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
