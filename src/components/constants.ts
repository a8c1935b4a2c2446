/**
 * Constants that components and screens share. Their values must not change, because services and stored documents
 * contain them.
 */

export { LINK_TYPES } from '@/theme/linkTypes';
export * from './video/videoConstants';

export const ATTENDEE_APPOINTMENT_STATUS = {
  PENDING: 'pending',
  PENDING_PROPOSED: 'pending_proposed',
  CONFIRMED: 'confirmed',
  TENTATIVE: 'tentative',
  DENIED: 'denied',
} as const;

/** Statuses of appointment requests that are still open. */
export const PENDING_ATTENDEE_APPOINTMENT_STATUS_LIST: readonly string[] = [
  ATTENDEE_APPOINTMENT_STATUS.PENDING,
  ATTENDEE_APPOINTMENT_STATUS.TENTATIVE,
];

export const HEADER_FILTER_BAR_HEIGHT = 64;
export const HEADER_SEARCH_BAR_HEIGHT = 71;

/** Profile fields that the app asks attendees to fill in. */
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

/** Targets of link cards that the app can open. */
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

/** Placeholders in the URLs of dynamic links, which the app replaces with details of the attendee. */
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

/** Messages that the snackbar of a networking screen can show. */
export const TOAST_TYPES = {
  CONNECT_SUCCESS: 'CONNECT_SUCCESS',
  /** The other attendee had already invited the user. */
  CONNECT_CROSSED: 'CONNECT_CROSSED',
  /** The other attendee had already accepted the invitation that the user wanted to cancel. */
  CONNECT_ACCEPTED: 'CONNECT_ACCEPTED',
  CONNECT_ERROR: 'CONNECT_ERROR',
  DISMISS_ERROR: 'DISMISS_ERROR',
} as const;

export interface ConnectionToast {
  type: keyof typeof TOAST_TYPES;
  visible: boolean;
}

/** `LayoutAnimation` settings for cards that move into the space of a removed one. */
export const slideInLayoutAnimation = {
  duration: 300,
  update: { type: 'easeInEaseOut' },
  delete: { duration: 100, type: 'easeInEaseOut', property: 'opacity' },
} as const;
