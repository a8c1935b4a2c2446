/**
 * Holds the fixed test IDs of the maps' screens and controls.
 */
export const mapTestIds = {
  MAP: 'interactive-venue-map',
  SEARCH_BUTTON: 'floor-plan-screen-search-button',
  LIST: 'floorplan-list',
  VENUE_MAP: 'venue-map-screen',
} as const;
