/*
 * Decides whether a screen shows the banner for enabling notifications, and supplies its actions.
 * The banner is offered only while the permission is "denied", and appears once the stored
 * dismissal for the event has been read. Turning it on requests the permission and then enables
 * notifications in the attendee's account. Dismissing it stores a record under the event's ID,
 * which the banners of both screens read.
 */
import { useApolloClient } from '@apollo/client/react';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { PushNotifications } from '@/components/eventGuide/sections/promptSections';
import { useEventContext } from '@/database/eventContext';
import { getSignedInAttendeeId } from '@/database/people/attendeeQueries';
import { UPDATE_USER_ALLOW_NOTIFICATIONS } from '@/graphql/operations/users';
import { PERMISSIONS_DENIED, PERMISSIONS_GRANTED } from '@/platform/push/types';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { isNotificationsVisible } from '@/replication/announcements/pubNubManager';
import { buildConfig } from '@/services/settings/configuration';
import { usePubNub } from '../announcements/PubNubProvider';
import { usePushNotifications } from './NotificationProvider';
import { getNotificationPermissionStatus, logger } from './notificationPermission';

/** The screen on which the event's banner was last dismissed. */
interface Dismissal {
  isAnnouncementsScreen?: boolean;
  isHomeScreen?: boolean;
}

/**
 * Returns the banner that invites users to enable notifications, until the system has asked for the permission. After a
 * dismissal on the home screen, the announcements screen still shows it. After a dismissal there, no screen does.
 */
export function useNotificationsBanner(screen: keyof Dismissal): PushNotifications {
  const client = useApolloClient();
  const { eventId, eventDatabase } = useEventContext();
  const { addPushChannels } = usePubNub();
  const { permissionStatus, checkAndRequestForDeviceNotificationPermissions } = usePushNotifications();
  const [dismissal, setDismissal] = useState<Dismissal>();
  const [slideReady, setSlideReady] = useState(false);
  const isFocused = useIsFocused();
  const isOffered =
    Boolean(buildConfig.PUSH_NOTIFICATIONS_ENABLED) &&
    isNotificationsVisible() &&
    permissionStatus === PERMISSIONS_DENIED;

  // Each screen holds its own copy of the dismissal, so it is read again on focus to pick up one
  // made on the other screen. Until the first read ends, `dismissal` is undefined and the banner
  // stays hidden rather than flashing up.
  useEffect(() => {
    if (!isOffered || !isFocused) return;
    keyValueStorage
      .getItem(eventId)
      .then((stored) => setDismissal(JSON.parse(stored ?? '{}')))
      .catch((error) => {
        logger.error('Error reading from device storage', error);
        // A failed read keeps the dismissal that is already known. If there is none, the empty
        // record lets the banner appear.
        setDismissal((held) => held ?? {});
      });
  }, [eventId, isOffered, isFocused]);

  async function turnOn() {
    await checkAndRequestForDeviceNotificationPermissions();
    try {
      // Reads the permission anew, because `permissionStatus` in this closure still has the value
      // from before the request.
      if ((await getNotificationPermissionStatus()) !== PERMISSIONS_GRANTED) return;
      // Without a signed-in attendee there is no account to update, though the permission itself
      // remains granted.
      if (!(await getSignedInAttendeeId(eventDatabase))) return;
      // The attendee may have disabled notifications in their account, perhaps on another phone.
      const variables = { eventId, attendee: { allowNotifications: true } };
      await client.mutate({ mutation: UPDATE_USER_ALLOW_NOTIFICATIONS, variables });
      // Runs only after the account has been updated. If the mutation fails, no channels are
      // added.
      await addPushChannels();
    } catch (error) {
      logger.error('Error while updating allow Notifications', error);
    }
  }

  async function removeNotificationsBanner() {
    // The new record replaces the old one, so only the last dismissal counts. After one at home
    // and then one on the announcements screen, `isHomeScreen` is false again, but
    // `isAnnouncementsScreen` alone hides both banners.
    const record = { isAnnouncementsScreen: false, isHomeScreen: false, [screen]: true };
    try {
      // Storage comes first: if the write fails, the banner stays visible and can be dismissed
      // again.
      await keyValueStorage.setItem(eventId, JSON.stringify(record));
      setDismissal(record);
      setSlideReady(true);
    } catch (error) {
      logger.error('Error writing to device storage', error);
    }
  }

  return {
    isVisible: isOffered && !!dismissal && !dismissal.isAnnouncementsScreen && !dismissal[screen],
    slideReady,
    checkAndRequestForDeviceNotificationPermissions: turnOn,
    dismissNotificationsBanner: removeNotificationsBanner,
  };
}
