export const TIME_WITH_ZONE = { hour: 'numeric', minute: '2-digit', timeZoneName: 'short' } as const;

/** When a session takes place, as it stands under its name. */
export const SESSION_TIME = {
  weekday: 'short',
  month: 'numeric',
  day: '2-digit',
  ...TIME_WITH_ZONE,
} as const;

/** The same for screen readers. */
export const SPOKEN_SESSION_TIME = {
  weekday: 'long',
  month: 'long',
  day: 'numeric',
  year: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  timeZoneName: 'long',
} as const;
