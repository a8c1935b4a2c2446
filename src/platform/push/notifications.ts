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

/** The library takes for a push message's data only what its own service would have sent. */
function toMessage(notification: Expo.Notification): PushMessage {
  const { title, body, data } = notification.request.content;
  const push = asPush(notification);
  return { title, body, data: push?.payload ?? push?.remoteMessage?.data ?? data };
}

/** What Android has shown for the sleeping app has no data, only a tag within its identifier. */
const tagOf = (identifier: string) => new URLSearchParams(identifier.split('?')[1]).get('tag') ?? identifier;

const toUnsubscribe = (subscription: { remove(): void }) => () => subscription.remove();

export const notifications: Notifications = {
  checkPermission: async () => toStatus(await Expo.getPermissionsAsync()),
  requestPermission: async () =>
    toStatus(await Expo.requestPermissionsAsync({ ios: PERMISSIONS_CONFIGURATION })),
  openSettings: () => Linking.openSettings(),

  async createDefaultChannel() {
    // Without a sound of its own, a channel has the system's.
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
    // A push message would come under an id and on a channel of the sender's choice: the app shows its own.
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
