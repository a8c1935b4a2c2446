import type { Stops } from '../stop';

export const stops: Stops = {
  announcements: {
    at: 'me/announcements',
    shows: { visitor: 'Reserve a bicycle', attendee: 'Yara Mansouri has invited you' },
  },
  settings: { at: 'me/settings/notifications', shows: 'Send notifications to your device.' },
  // An address can't feed the handler of pressed notifications.
  forgedPress: {
    at: 'guide/notificationClickHandler/forged',
    passes: 'NotificationClickHandler',
    shows: 'Featured Sessions',
  },
};
