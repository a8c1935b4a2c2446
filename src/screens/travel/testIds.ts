/**
 * Test ids of the travel screen's parts. `as const` keeps them as literal types and makes them
 * read-only.
 */
export const travelTestIds = {
  CONTENT: 'Travel-details-content',
  AIR_TAB: 'Travel-details-air-tab-button',
  HOTEL_TAB: 'Travel-details-hotel-tab-button',
  UPDATE_BANNER: 'Travel-details-update-banner',
  BOOKING: 'air-travel-details-card-list',
  HOTEL_HEADER: 'hotel-travel-details-card',
  HOTEL_MAP: 'hotel-details-location-map',
} as const;
