/** Types of links in an event's configuration. In stored links, they may be in upper or lower case. */
export const LINK_TYPES = {
  WEB: 'WEB',
  DYNAMIC: 'DYNAMIC',
  PLEXA_PAGE: 'PLEXA_PAGE',
} as const;
