/** Words that views and screens share. Services and stored documents carry the values exactly so. */

export { LINK_TYPES } from '@/theme/linkTypes';
export * from './video/videoConstants';

export const ATTENDEE_APPOINTMENT_STATUS = {
  PENDING: 'pending',
  PENDING_PROPOSED: 'pending_proposed',
  CONFIRMED: 'confirmed',
  TENTATIVE: 'tentative',
  DENIED: 'denied',
} as const;

/** The statuses of a request that is still open. */
export const PENDING_ATTENDEE_APPOINTMENT_STATUS_LIST: readonly string[] = [
  ATTENDEE_APPOINTMENT_STATUS.PENDING,
  ATTENDEE_APPOINTMENT_STATUS.TENTATIVE,
];

export const HEADER_FILTER_BAR_HEIGHT = 64;
export const HEADER_SEARCH_BAR_HEIGHT = 71;

/** What the app asks attendees to fill in, the most wanted first. */
export const MOBILE_PROFILE_FIELDS = [
  'fullName',
  'socialMedia',
  'headline',
  'company',
  'title',
  'location',
] as const;

export const CUSTOM_CARD_TYPES = {
  CARD: { LINK: 'Link', VIDEO: 'Video', INTERNAL_PAGE: 'Plexa_Page', WEB: 'WEB' },
  SUB_CARD: { DYNAMIC: 'Dynamic', EXTERNAL: 'External', INTERNAL: 'Internal', VIDEO_LINK: 'Video Link' },
  TARGET: {
    VIDEO_LINK: 'videoLink',
    DYNAMIC_LINK: 'dynamicLink',
    PLEXA_PAGE: 'PLEXA_PAGE',
    EXTERNAL_URL: 'EXTERNAL_URL',
    VIRTUAL_BOOTH: 'VIRTUAL_BOOTH',
  },
} as const;

/** Where a card's link can lead inside the app. */
export const VALID_DESTINATION_LINKS = Object.freeze({
  ATTENDEE_LIST: 'ATTENDEE_LIST',
  ATTENDEE_PROFILE: 'ATTENDEE_PROFILE',
  CUSTOM_PAGES: 'CUSTOM_PAGES',
  EVENT: 'EVENT',
  EXHIBITORS: 'EXHIBITORS',
  GAME: 'GAME',
  SCHEDULE: 'SCHEDULE',
  SESSIONS: 'SESSIONS',
  SPONSORS: 'SPONSORS',
  VIDEO_DISCUSSIONS: 'VIDEO_DISCUSSIONS',
  VIRTUAL_BOOTH: 'VIRTUAL_BOOTH',
});

/** Stand in the addresses of dynamic links for details of the attendee. */
export const ATTENDEE_TOKENS = {
  UNIQUE_ID: '{[UNIQUE ID]}',
  EMAIL: '{[EMAIL]}',
  FIRST_NAME: '{[FIRST NAME]}',
  LAST_NAME: '{[LAST NAME]}',
} as const;

/** The blocks of the community page. */
export const BLOCK_TYPES = {
  ATTENDEE: 'ATTENDEE',
  DISCUSSIONS: 'DISCUSSIONS',
  RECOMMENDATIONS: 'RECOMMENDATIONS',
  PROFILE: 'PROFILE',
  CONNECTIONS: 'CONNECTIONS',
  LOCKED: 'LOCKED',
} as const;

/** What the snackbar of a networking screen can tell. */
export const TOAST_TYPES = {
  CONNECT_SUCCESS: 'CONNECT_SUCCESS',
  /** The other one has invited the user first. */
  CONNECT_CROSSED: 'CONNECT_CROSSED',
  CONNECT_ERROR: 'CONNECT_ERROR',
  DISMISS_ERROR: 'DISMISS_ERROR',
} as const;

export interface ConnectionToast {
  type: keyof typeof TOAST_TYPES;
  visible: boolean;
}

/** How cards close the gap that one of them leaves. */
export const slideInLayoutAnimation = {
  duration: 300,
  update: { type: 'easeInEaseOut' },
  delete: { duration: 100, type: 'easeInEaseOut', property: 'opacity' },
} as const;
