export const calendarTestIds = {
  SCROLL_VIEW: 'my-schedule-scroll-view',
  SESSION_CARD: 'session-card',
  APPOINTMENT_CARD: 'appointment-card',
  FREE_TIME_CARD: 'free-time-card',
  TRUNCATED_CARD: 'truncated-card',
  CREATE_BUTTON: 'create-appointments-button',
  EMPTY: 'SessionList-EmptySet',
  ERROR: 'ScheduleScreen-Error',
} as const;
