import { phoneOptions } from './phoneOptions';

let pressed = phoneOptions.pressed ?? null;

/** A phone that allows notifications, and gets none while the app runs. */
export const notificationModules = {
  ExpoNotificationPermissionsModule: { getPermissionsAsync: async () => ({ granted: true }) },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => pressed,
    clearLastNotificationResponse() {
      pressed = null;
    },
  },
  ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'device-token' },
};
