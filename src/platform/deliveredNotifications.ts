/** Takes announcements out of the system's list of notifications. The app shows none there yet. */
export function removeDeliveredNotifications(_announcementIds: string[]): void {}
