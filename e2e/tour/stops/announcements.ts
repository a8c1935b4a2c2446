import type { Stops } from '../stop';

export const stops: Stops = {
  announcements: {
    at: 'me/announcements',
    shows: { visitor: 'Reserve a bicycle', attendee: 'Yara Mansouri has invited you' },
  },
  settings: { at: 'me/settings/notifications', shows: 'Send notifications to your device.' },
  // A path can't pass a notification to the screen that handles pressed ones, so that screen leads to the guide.
  forgedPress: {
    at: 'guide/notificationClickHandler/forged',
    passes: 'NotificationClickHandler',
    shows: 'Featured Sessions',
  },
};
