/**
 * Names the values that the live Q&A code compares, stores or passes on. `as const` keeps the
 * literal types, from which the exported types are derived.
 */
export const SORTING = {
  MOST_VOTES: 'MOST_VOTES',
  RECENT: 'RECENT',
  OLDEST: 'OLDEST',
  CREATE: 'CREATE',
} as const;
export type SortKey = keyof typeof SORTING;

/**
 * Maximum number of questions in a session's list, which is loaded as one page. The limit is also part of the list's
 * key in Apollo's cache.
 */
export const QUESTION_LIMIT = 1000;

export const REFRESH_DATA_INTERVAL = 7000;
export const QA_REFRESH_DATA_INTERVAL = 5000;
export const ACCESSIBILITY_FOCUS_DELAY_IOS = 500;

export const OPERATIONS = {
  settings: 'settings',
  questions: { all: 'all', pending: 'pending', declined: 'declined' },
} as const;

/**
 * The subscriptions that `useLiveQASubscriptions` opens when its caller names none. The entries
 * must equal the values in `OPERATIONS`, because that hook looks those values up in this list with
 * `includes`.
 */
export const LIVEQA_OPERATIONS = { Subscription: ['settings', 'all', 'pending', 'declined'] } as const;

export const GET_QUESTION_CACHE_KEY = 'getQuestions';

/**
 * The numbers are also the keys of the caption and analytics tables. `NOTSTARTED` is 0 and so
 * falsy, which means that a status has to be compared with these constants, not tested for truth.
 */
export const LIVE_QA_STATUS = { NOTSTARTED: 0, NOW: 1, ENDED: 2 } as const;
export type LiveQAStatus = (typeof LIVE_QA_STATUS)[keyof typeof LIVE_QA_STATUS];

export const CURRENT_QUESTION_TYPE = { POLLING: 'livePolling', QA: 'sessionQA', UNSET: 'unset' } as const;

export const GRAPH_TYPENAME = { CURRENT_QUESTION: 'CurrentQuestion' } as const;

export const ACCESS_POINTS = { EVENT_GUIDE: 'EventGuide', SESSION_DETAILS: 'SessionDetails' } as const;
export type AccessPoint = (typeof ACCESS_POINTS)[keyof typeof ACCESS_POINTS];

export const WRITE_ANSWER_ACTION_TYPE = { SUBMIT: 'submit', EDIT: 'edit', DELETE: 'delete' } as const;

export const LIVEQA_TIME_TYPE = { SESSION_TIME: 'sessionTime', QA_CUSTOM_TIME: 'customQATime' } as const;
