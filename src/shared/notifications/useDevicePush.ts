/*
 * Connects the device's push events to the app. Pressed notifications are converted and opened
 * whenever the build has push enabled, whatever the permission. Token changes and incoming
 * messages are followed only with a PubNub manager and a granted permission. The returned function
 * fetches a token and passes it to `setDeviceToken`, as a later token refresh does.
 */
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useEffect } from 'react';
import { isPushTokenGivenUp } from '@/database/announcements/strandedDevices';
import type { PushMessage } from '@/platform/push/types';
import {
  getInitialNotification,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
  registerAndGetDevicePushToken,
} from '@/services/announcements/pushNotifications';
import { buildConfig } from '@/services/settings/configuration';
import { usePubNub } from '../announcements/PubNubProvider';
import { isForUser } from './isForUser';
import { onPressNotification } from './notificationLinking';
import { logger } from './notificationPermission';
import { toTappedNotification } from './tappedNotification';

/**
 * Handles pressed notifications, and push messages while the permission is granted. Returns a function that requests
 * the device's push token.
 */
export function useDevicePush(isGranted: boolean): () => Promise<void> {
  const client = useApolloClient();
  const { pubNubManager, getDeviceToken, setDeviceToken } = usePubNub();
  const usesPush = Boolean(buildConfig.PUSH_NOTIFICATIONS_ENABLED && pubNubManager);

  useEffect(() => {
    if (!buildConfig.PUSH_NOTIFICATIONS_ENABLED) return;
    async function handlePress(message: PushMessage) {
      try {
        const tapped = toTappedNotification(message);
        // Messages that aren't announcements give undefined and are ignored. A link with broken
        // JSON throws, and ends as a warning in the log.
        if (tapped) await onPressNotification(client, tapped);
      } catch (error) {
        logger.warn('Could not open a pressed notification', error);
      }
    }
    getInitialNotification(handlePress);
    return onNotificationOpenedApp(handlePress);
  }, [client]);

  useEffect(() => {
    if (!usesPush || !isGranted) return;
    // `isForUser` is the message handler itself: it resolves to whether the message is meant for
    // the current user.
    const subscriptions = [onTokenRefresh(setDeviceToken), onMessage(isForUser)];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [usesPush, isGranted, setDeviceToken]);

  return useCallback(async () => {
    // A device that already has a token stops here, so the provider can call this at every
    // activation without registering again.
    if (!usesPush || getDeviceToken()?.token || (await isPushTokenGivenUp())) return;
    await registerAndGetDevicePushToken(setDeviceToken);
  }, [usesPush, getDeviceToken, setDeviceToken]);
}
