/*
 * Lets the attendee turn push messages on or off, combining the phone's permission with the choice
 * in the profile. A toggle passes through `toggle`, which handles being offline or logged out, to
 * `save`, and from there to the serialized save, which changes the profile, checks the permission,
 * updates the push channels and reads the profile again. While a choice is pending, it is shown in
 * place of the stored one. Failures are logged where they happen, and `save` raises the alert.
 */
import { useApolloClient } from '@apollo/client/react';
import { WhiteBackgroundThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { BelowHeader } from '@/components/screen/bodies';
import { LoadableScreen } from '@/components/screen/LoadableScreen';
import { OfflineSnackbar } from '@/components/snackbar/OfflineSnackbar';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_CURRENT_USER_DATA, UPDATE_USER_ALLOW_NOTIFICATIONS } from '@/graphql/operations/users';
import { useLocale } from '@/localization/LocaleContext';
import { notifications } from '@/platform/push/notifications';
import { PERMISSIONS_BLOCKED, PERMISSIONS_DENIED } from '@/platform/push/types';
import { toLoadable } from '@/services/loadable';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { useFailureAlert } from '@/shared/alerts/useFailureAlert';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { usePubNub } from '@/shared/announcements/PubNubProvider';
import { askForLogin } from '@/shared/login/askForLogin';
import { usePushNotifications } from '@/shared/notifications/NotificationProvider';
import { NotificationsToast } from '@/shared/notifications/NotificationsToast';
import { useSerializedSave } from '../useSerializedSave';
import { NotificationsScreenView } from './NotificationsScreenView';

const logger = new Logger('NotificationsScreen');

const logFailure = (error: unknown) => logger.error('Error while updating allow Notifications', error);

export function NotificationsScreen() {
  const { environment, eventId } = useEventContext();
  const { translate, locale } = useLocale();
  const client = useApolloClient();
  const isOffline = useIsOffline();
  const { permissionStatus, checkAndRequestForDeviceNotificationPermissions } = usePushNotifications();
  const { addPushChannels, removePushChannels } = usePubNub();
  const { showErrorAlert } = useShowAlert();
  const showFailure = useFailureAlert();

  const query = useQuery(GET_CURRENT_USER_DATA, {
    variables: { eventId, locale },
    fetchPolicy: 'cache-and-network',
  });
  const user = query.data?.event?.user;
  // Attendees who haven't chosen yet get push messages as soon as the system allows them.
  const isAllowed = permissionStatus !== PERMISSIONS_DENIED && user?.profile?.allowNotifications !== false;

  // The result tells `choose` whether the profile was changed, so the function returns false on
  // failure and doesn't reject.
  const { pending, choose } = useSerializedSave(async (allowNotifications: boolean) => {
    try {
      const { data } = await client.mutate({
        mutation: UPDATE_USER_ALLOW_NOTIFICATIONS,
        variables: { eventId, attendee: { allowNotifications } },
      });
      // A response without this value counts as a failure, although the request itself went
      // through, and ends in the `catch` below.
      if (!data?.updateUserAllowNotifications) throw new Error('There is no profile to change.');
      await checkAndRequestForDeviceNotificationPermissions();
      // If this fails, the channels are updated to match the saved choice when the app next comes to the foreground.
      (allowNotifications ? addPushChannels : removePushChannels)().catch(logFailure);
      // The choice is already saved, so a failed refetch is just logged and the result stays true.
      // It is awaited so that the save doesn't end before the new profile has arrived or the
      // attempt has failed.
      await query.refetch().catch(logFailure);
      return true;
    } catch (error) {
      logFailure(error);
      return false;
    }
  });

  // An alert needs an outcome that says false. If `choose` gives no outcome at all, nothing is
  // shown.
  async function save(allowNotifications: boolean) {
    const outcome = await choose(allowNotifications);
    if (outcome?.isSaved === false) showFailure();
  }

  // Offline, the press is dropped before anything becomes pending. Logged out, the value waits in
  // the callback given to `askForLogin`, so the attendee needn't press the switch again after
  // logging in.
  function toggle(value: boolean) {
    if (isOffline) return;
    if (user?.attendeeId) return void save(value);
    askForLogin(environment, eventId, () => void save(value));
  }

  // Handles its own failure with an alert, so the banner that calls it needs no error handling.
  const openSettings = () =>
    notifications.openSettings().catch(() =>
      showErrorAlert({
        bodyText: translate('NotificationsSettingsScreen-Banner-OpenSettings-Error'),
        options: [{ label: translate('Generic-OK'), testID: 'notificationSettings-ok-button' }],
      }),
    );

  // The switch waits for the permission status as well as the query, since its value depends on
  // both. `??` lets a pending false win over a stored true; with `||`, turning the switch off
  // would have no visible effect until the save ends.
  return (
    <WhiteBackgroundThemeProvider>
      <LoadableScreen
        title={translate('NotificationsSettingsScreen-Title')}
        state={permissionStatus ? toLoadable(query, () => pending ?? isAllowed) : { is: 'loading' }}
      >
        {(allowNotifications, { headerHeight }) => (
          <BelowHeader headerHeight={headerHeight}>
            <NotificationsScreenView
              blockedNotification={permissionStatus === PERMISSIONS_BLOCKED}
              allowNotifications={allowNotifications}
              onToggleAllowNotifications={toggle}
              onOpenSettings={openSettings}
            />
          </BelowHeader>
        )}
      </LoadableScreen>
      <NotificationsToast />
      <OfflineSnackbar visible={isOffline} />
    </WhiteBackgroundThemeProvider>
  );
}
