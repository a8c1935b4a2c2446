export const eventsTestIds = {
  SEARCH_INPUT: 'event-search-input-search-input',
  EVENT_CARD: 'event-card',
  DOWNLOAD_BUTTON: 'event-card-download-button',
  OPEN_BUTTON: 'event-card-open-event-button',
  DOWNLOADED_EVENT_CARD: 'downloaded-event-card',
  DELETE_ALERT_CANCEL: 'event-delete-alert-cancel-button',
  DELETE_ALERT_OK: 'event-delete-alert-ok-button',
  HIDDEN_EVENTS: 'hidden-events-snackbar',
  HIDDEN_EVENTS_ACTION: 'hidden-events-snackbar-action',
  CODE_INPUT: 'login-code-challenge-code-input',
  CODE_SUBMIT: 'login-code-challenge-submit-button',
} as const;
