import * as Expo from 'expo-notifications';
import { Linking } from 'react-native';
import {
  type Notifications,
  PERMISSIONS_BLOCKED,
  PERMISSIONS_DENIED,
  PERMISSIONS_GRANTED,
  type PushMessage,
} from './types';

const defaultPushNotificationChannelId = 'rn-push-notification-channel-id-4-default-300';

const PERMISSIONS_CONFIGURATION = { allowAlert: true, allowBadge: true, allowSound: true };

function toStatus({ granted, canAskAgain }: Expo.NotificationPermissionsStatus) {
  if (granted) return PERMISSIONS_GRANTED;
  return canAskAgain ? PERMISSIONS_DENIED : PERMISSIONS_BLOCKED;
}

const asPush = ({ request: { trigger } }: Expo.Notification) =>
  trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;

/**
 * Returns a notification with its data. For push messages, expo-notifications 57 only finds data in the format of
 * Expo's own push service, so this reads the native payload.
 */
function toMessage(notification: Expo.Notification): PushMessage {
  const { title, body, data } = notification.request.content;
  const push = asPush(notification);
  return { title, body, data: push?.payload ?? push?.remoteMessage?.data ?? data };
}

/**
 * Returns a notification's tag. If Android has shown a push message while the app was in the background, the tag is a
 * parameter of the identifier.
 */
const tagOf = (identifier: string) => new URLSearchParams(identifier.split('?')[1]).get('tag') ?? identifier;

const toUnsubscribe = (subscription: { remove(): void }) => () => subscription.remove();

export const notifications: Notifications = {
  checkPermission: async () => toStatus(await Expo.getPermissionsAsync()),
  requestPermission: async () =>
    toStatus(await Expo.requestPermissionsAsync({ ios: PERMISSIONS_CONFIGURATION })),
  openSettings: () => Linking.openSettings(),

  async createDefaultChannel() {
    // Without `sound`, the channel uses the system's default sound.
    await Expo.setNotificationChannelAsync(defaultPushNotificationChannelId, {
      name: 'Notifications',
      importance: Expo.AndroidImportance.HIGH,
      lockscreenVisibility: Expo.AndroidNotificationVisibility.PRIVATE,
    });
  },

  getToken: async () => (await Expo.getDevicePushTokenAsync()).data,
  giveUpToken: () => Expo.unregisterForNotificationsAsync(),
  onToken: (listener) => toUnsubscribe(Expo.addPushTokenListener(({ data }) => listener(data))),

  onMessage(listener) {
    // Hides push messages, whose ids and channels the sender chooses. The app shows notifications of its own instead.
    Expo.setNotificationHandler({
      async handleNotification(notification) {
        const isOwn = !asPush(notification);
        return {
          shouldShowBanner: isOwn,
          shouldShowList: isOwn,
          shouldPlaySound: isOwn,
          shouldSetBadge: false,
        };
      },
    });
    return toUnsubscribe(
      Expo.addNotificationReceivedListener((notification) => {
        if (asPush(notification)) listener(toMessage(notification));
      }),
    );
  },

  onPress: (listener) =>
    toUnsubscribe(
      Expo.addNotificationResponseReceivedListener(({ notification }) => {
        Expo.clearLastNotificationResponse();
        listener(toMessage(notification));
      }),
    ),

  takeLaunchPress() {
    const response = Expo.getLastNotificationResponse();
    if (!response) return undefined;
    Expo.clearLastNotificationResponse();
    return toMessage(response.notification);
  },

  async show(identifier, { title, body, data }) {
    await Expo.scheduleNotificationAsync({
      identifier,
      content: { title, body, data, sound: true, priority: Expo.AndroidNotificationPriority.HIGH },
      trigger: { channelId: defaultPushNotificationChannelId },
    });
  },

  listShown: async () =>
    (await Expo.getPresentedNotificationsAsync()).map((notification) => ({
      ...toMessage(notification),
      tag: tagOf(notification.request.identifier),
      dismiss: () => Expo.dismissNotificationAsync(notification.request.identifier),
    })),
};
