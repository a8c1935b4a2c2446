/** Status of the connection between the user and another attendee. */
export const ATTENDEE_CONNECTION_STATUS = {
  PENDING: 'PENDING',
  CONNECTED: 'CONNECTED',
  DECLINED: 'DECLINED',
  NOT_CONNECTED: 'NOT_CONNECTED',
  AWAITING_RESPONSE: 'AWAITING_RESPONSE',
} as const;
