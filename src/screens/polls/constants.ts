/** Milliseconds between two requests for the list of polls, or for an open poll. */
export const GET_DATA_INTERVAL = 10_000;

export const POLLING_ERRORS = {
  FETCH_POLLS: 'POLLS200: Fetch polls error',
  PERIODIC_FETCH_POLLS: 'POLLS200: Periodic fetch polls error',
  PREPARE_RESPONDENT: 'POLLS222: Prepare respondents request failed',
  DISPLAY_CURRENT_QUESTION: 'POLLS222: Display current question error',
  RESPOND_TO_QUESTION: 'POLLS222: Respond to question error',
  UPDATE_QUESTION_STATUS: 'POLLS222: Update question status error',
  SUBSCRIBE_TO_QUESTION_STATUS_UPDATES: 'POLLS255: Subscribe to question status updates error',
} as const;
