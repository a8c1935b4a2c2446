/** The state of the attendee's chat, which nothing connects yet. */
export const useAttendeeMessaging = (): { unreadCount?: number } => ({});
