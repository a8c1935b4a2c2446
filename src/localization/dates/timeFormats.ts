export const TIME_WITH_ZONE = { hour: 'numeric', minute: '2-digit', timeZoneName: 'short' } as const;

/** Format of a session's time, as shown below the session's name. */
export const SESSION_TIME = {
  weekday: 'short',
  month: 'numeric',
  day: '2-digit',
  ...TIME_WITH_ZONE,
} as const;

/** Format of a session's time for screen readers. */
export const SPOKEN_SESSION_TIME = {
  weekday: 'long',
  month: 'long',
  day: 'numeric',
  year: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  timeZoneName: 'long',
} as const;
