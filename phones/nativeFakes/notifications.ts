import { phoneOptions } from './phoneOptions';

let notificationResponse = phoneOptions.notificationResponse ?? null;

/** Fakes of Expo's notification modules. Notifications are allowed, but none arrives while the app runs. */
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
