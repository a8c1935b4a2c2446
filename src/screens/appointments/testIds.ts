/**
 * Keeps the test ids of the appointment views in one place for components and tests.
 */
export const appointmentTestIds = {
  CREATE_BUTTON: 'appointment-list-create-button',
  EMPTY: 'appointments-list-emptyScreen',
  ROW: 'appointmentListItem',
  SUCCESS: 'appointment-success-emptyStateFull-container',
  CONTINUE: 'appointment-success-continue-button',
  PAGE_ERROR: 'AppointmentWebView-Error',
} as const;
