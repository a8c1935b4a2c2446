export const eventsTestIds = {
  EVENT_CARD_DELETE_BUTTON: 'EventCard-deleteButton',
  EVENT_CARD_OPEN_BUTTON: 'EventCard-openButton',
} as const;
