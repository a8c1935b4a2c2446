/*
 * Renders a snackbar with the outcome of a permission request, taking both the outcome and the
 * visibility from the notification context. Dismissing it, pressing its action or leaving the
 * screen clears the shared flag, which hides it wherever it is rendered.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { Snackbar } from '@/components/snackbar/Snackbar';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { PERMISSIONS_GRANTED } from '@/platform/push/types';
import { usePushNotifications } from './NotificationProvider';

/** Shows on the focused screen whether the user has allowed notifications in the system's request. */
export function NotificationsToast({ verticalOffset }: { verticalOffset?: number }) {
  const { translate } = useLocale();
  const { permissionStatus, displayToast, setDisplayToast } = usePushNotifications();
  const isFocused = useIsFocused();
  // Hides the toast when the screen loses focus. Otherwise, the next screen would show it again.
  useEffect(() => (isFocused ? () => setDisplayToast(false) : undefined), [isFocused, setDisplayToast]);
  // Several mounted screens may render this component while they share one flag, so only the
  // focused one draws it. The return has to stay below the hooks, which must run on each render.
  if (!displayToast || !isFocused) return null;

  // Every other status counts as disabled, including "blocked" and a permission that hasn't been
  // read yet.
  const isNotificationsEnabled = permissionStatus === PERMISSIONS_GRANTED;
  const hide = () => setDisplayToast(false);
  return (
    <Snackbar
      visible
      verticalOffset={verticalOffset}
      icon={isNotificationsEnabled ? 'checkmark_medium' : 'blocked_medium'}
      title={translate(
        isNotificationsEnabled
          ? 'Enable-Push-Notifications-Toast-Message-Success'
          : 'Disable-Push-Notifications-Toast-Message-Success',
      )}
      body={translate('Push-Notifications-Settings-Toast-Message-Text')}
      action={{
        label: translate('View-Toast-Label'),
        onPress() {
          NavigationActions.openNotifications();
          hide();
        },
      }}
      onDismiss={hide}
    />
  );
}
