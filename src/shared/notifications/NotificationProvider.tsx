/*
 * Keeps the device's notification permission in React state and shares it through a context,
 * together with a toast flag and a function that requests the permission. The permission is read
 * on mount and again whenever the app becomes active. A granted permission leads to the
 * registration of the push token and, on activation, to an update of the event's push channels. A
 * request reads the permission, asks the system, raises the toast flag and then reads the
 * permission once more.
 */
import {
  createContext,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  PERMISSIONS_DENIED,
  PERMISSIONS_GRANTED,
  PERMISSIONS_UNAVAILABLE,
  type PermissionStatus,
} from '@/platform/push/types';
import { onAppActiveChange } from '@/platform/shell/appState';
import { usePubNub } from '../announcements/PubNubProvider';
import {
  getNotificationPermissionStatus,
  logger,
  requestNotificationPermission,
} from './notificationPermission';
import { useDevicePush } from './useDevicePush';

interface PushNotifications {
  /** The permission when the app last became active or requested it. Undefined until it is first read. */
  permissionStatus?: PermissionStatus;
  /** Shows the system's permission request, unless the user has already seen it. Never rejects. */
  checkAndRequestForDeviceNotificationPermissions: () => Promise<void>;
  displayToast: boolean;
  setDisplayToast: (isShown: boolean) => void;
}

const NotificationContext = createContext<PushNotifications>({
  permissionStatus: PERMISSIONS_UNAVAILABLE,
  checkAndRequestForDeviceNotificationPermissions: async () => undefined,
  displayToast: false,
  setDisplayToast: () => undefined,
});

export const usePushNotifications = () => useContext(NotificationContext);

/**
 * Handles push notifications on the device while the app runs: the permission, the push token and pressed
 * notifications.
 */
export function NotificationProvider({ children }: { children: ReactNode }) {
  const { updatePushChannelsForCurrentEventOnAppFocus } = usePubNub();
  const [permissionStatus, setPermissionStatus] = useState<PermissionStatus>();
  const [displayToast, setDisplayToast] = useState(false);
  // The flag controls the hook's message subscriptions, which start only after a render with the
  // granted status. The returned function doesn't depend on the flag, so `followPermission` can
  // call it right after setting the state.
  const registerDevice = useDevicePush(permissionStatus === PERMISSIONS_GRANTED);
  // A ref changes at once, while a state would only change with the next render. A second tap
  // during the request therefore returns early instead of asking twice.
  const isAsking = useRef(false);

  const followPermission = useCallback(async () => {
    const status = await getNotificationPermissionStatus();
    setPermissionStatus(status);
    if (status === PERMISSIONS_GRANTED) await registerDevice();
    return status;
  }, [registerDevice]);

  // This runs again when `registerDevice` changes, for example once a PubNub manager is there. A
  // registration that was skipped before is then tried without waiting for the next activation.
  useEffect(() => {
    followPermission().catch((error) => {
      logger.error('Error reading the notification permission', error);
      setPermissionStatus(PERMISSIONS_UNAVAILABLE);
    });
    // The user may have changed the permission in the system settings.
    return onAppActiveChange(async (isActive) => {
      try {
        if (isActive && (await followPermission()) === PERMISSIONS_GRANTED) {
          await updatePushChannelsForCurrentEventOnAppFocus();
        }
      } catch (error) {
        logger.warn('Could not update the push channels', error);
      }
    });
  }, [followPermission, updatePushChannelsForCurrentEventOnAppFocus]);

  const value = useMemo(
    (): PushNotifications => ({
      permissionStatus,
      displayToast,
      setDisplayToast,
      async checkAndRequestForDeviceNotificationPermissions() {
        if (isAsking.current) return;
        isAsking.current = true;
        try {
          // Only "denied" leads to a request. A status of "blocked" or "granted" ends here, with
          // the state up to date and no toast.
          if ((await followPermission()) !== PERMISSIONS_DENIED) return;
          setPermissionStatus(await requestNotificationPermission());
          setDisplayToast(true);
          // The second read registers the device if the user has agreed. After a refusal on
          // Android, it turns "denied" into "blocked", because the request has stored a preference
          // by then.
          await followPermission();
        } catch (error) {
          logger.error('Error requesting the notification permission', error);
        } finally {
          isAsking.current = false;
        }
      },
    }),
    [permissionStatus, displayToast, followPermission],
  );

  return <NotificationContext value={value}>{children}</NotificationContext>;
}
