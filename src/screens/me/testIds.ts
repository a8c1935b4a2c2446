/**
 * Holds the test IDs of the personal menu, some built per item.
 */
export const meTestIds = {
  SUBHEADER: 'me-screen-ProfileSubheader',
  EXIT_EVENT: 'meTab-settings-exitEvent',
  menuEntry: (id: string) => `metab-menu-${id}`,
  privacyPolicy: (policyType: string) => `meTab-privacy-policy-${policyType}`,
} as const;
