import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { PushNotifications } from '@/components/eventGuide/sections/invitations';
import { useEventContext } from '@/database/eventContext';
import { PERMISSIONS_DENIED } from '@/platform/push/types';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { isNotificationsVisible } from '@/replication/announcements/pubNubManager';
import { buildConfig } from '@/services/settings/configuration';
import { usePushNotifications } from './NotificationProvider';
import { logger } from './notificationPermission';

/** Where an event's banner was dismissed last. */
interface Dismissal {
  isAnnouncementsScreen?: boolean;
  isHomeScreen?: boolean;
}

/**
 * The invitation to turn notifications on, for as long as the system has not asked. Dismissed at home it is offered
 * once more beside the announcements; dismissed there, it stays away.
 */
export function useNotificationsBanner(screen: keyof Dismissal): PushNotifications {
  const { eventId } = useEventContext();
  const { permissionStatus, checkAndRequestForDeviceNotificationPermissions } = usePushNotifications();
  const [dismissal, setDismissal] = useState<Dismissal>();
  const [slideReady, setSlideReady] = useState(false);
  const isFocused = useIsFocused();
  const isOffered =
    Boolean(buildConfig.PUSH_NOTIFICATIONS_ENABLED) &&
    isNotificationsVisible() &&
    permissionStatus === PERMISSIONS_DENIED;

  useEffect(() => {
    if (!isOffered || !isFocused) return;
    keyValueStorage
      .getItem(eventId)
      .then((stored) => setDismissal(JSON.parse(stored ?? '{}')))
      .catch((error) => {
        logger.error('Error reading from device storage', error);
        setDismissal((held) => held ?? {});
      });
  }, [eventId, isOffered, isFocused]);

  async function removeNotificationsBanner() {
    const record = { isAnnouncementsScreen: false, isHomeScreen: false, [screen]: true };
    try {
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
    checkAndRequestForDeviceNotificationPermissions,
    dismissNotificationsBanner: removeNotificationsBanner,
  };
}
