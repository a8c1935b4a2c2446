/** Whom the attendee might want to meet. The service isn't asked yet. */
export const useAttendeeRecommendations = (): { attendeeRecommendations: readonly unknown[] } => ({
  attendeeRecommendations: [],
});
