import { phoneOptions } from './phoneOptions';

let notificationResponse = phoneOptions.notificationResponse ?? null;

/** A phone that allows notifications, and gets none while the app runs. */
export const notificationModules = {
  ExpoNotificationPermissionsModule: { getPermissionsAsync: async () => ({ granted: true }) },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => notificationResponse,
    clearLastNotificationResponse() {
      notificationResponse = null;
    },
  },
  ExpoPushTokenManager: { getDevicePushTokenAsync: async () => 'device-token' },
};
