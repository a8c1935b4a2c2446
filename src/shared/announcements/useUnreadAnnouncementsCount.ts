/** No announcement reaches the phone yet. */
export const useUnreadAnnouncementsCount = (): number => 0;
