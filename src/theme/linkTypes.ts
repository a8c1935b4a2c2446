/** The kinds of a link in an event's configuration. Stored links write them in any letter case. */
export const LINK_TYPES = {
  WEB: 'WEB',
  DYNAMIC: 'DYNAMIC',
  PLEXA_PAGE: 'PLEXA_PAGE',
} as const;
