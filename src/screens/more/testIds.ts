/**
 * Test IDs of the More tab, its about section and its placeholder. A group's ID completes `GROUP`,
 * so group `0` is found as `collapsible-menu-header-0`.
 */
export const moreTestIds = {
  SCROLL_VIEW: 'more-screen-scroll-view',
  /** A prefix, followed by the group's ID. */
  GROUP: 'collapsible-menu-header-',
  ABOUT_TITLE: 'more-screeen-about-title',
  ABOUT: 'More-About',
  LOCATION: 'more-screen-location',
  LOCATION_TITLE: 'more-screen-location-title',
  LOCATION_TEXT: 'more-screen-location-text',
  LOCATION_VIEW: 'more-screen-location-view',
  MAP: 'moretab_location_map',
  PLACEHOLDER: 'moreScreen-list-placeholder',
  ITEM_PLACEHOLDER: 'moreScreen-list-item-placeholder',
} as const;
