const SCREEN = 'live-qa-attendee-screen';

export const attendeeTestIds = {
  APPROVED_SNACKBAR: `${SCREEN}-snackbar-approved-question`,
  ASK_BUTTON: `${SCREEN}-button-add-question`,
  CREATE_ERROR_SNACKBAR: `${SCREEN}-snackbar-create-error`,
  CURRENT_QUESTION: `${SCREEN}-current-question`,
  EMPTY_STATE: `${SCREEN}-question-list-empty-state`,
  LIST: `${SCREEN}-question-list`,
  SESSION_ERROR: 'SessionDocument-Error',
  SORT_BUTTON: `${SCREEN}-sort-button`,
  SUBMITTED_SNACKBAR: `${SCREEN}-snackbar-submitted-question`,
  TIMER_BANNER: `${SCREEN}-attendee-timer-banner`,
  VOTE_ERROR_SNACKBAR: `${SCREEN}-snackbar-error`,
} as const;
