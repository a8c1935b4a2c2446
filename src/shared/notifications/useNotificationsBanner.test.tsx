/*
 * Renders the banners of both screens side by side within the real provider, with only the
 * system's permission calls mocked. `Screens` copies the latest hook results into module
 * variables, from which the tests read the visibility and call the banner's functions. Since the
 * permission and the stored dismissal arrive asynchronously, the expectations wait for them.
 */
import { act, waitFor } from '@testing-library/react-native';
import { notifications } from '@/platform/push/notifications';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import * as configuration from '@/services/settings/configuration';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { NotificationProvider, usePushNotifications } from './NotificationProvider';
import { useNotificationsBanner } from './useNotificationsBanner';

const attendee = { ...ada, allowPushNotifications: false };
const event = createTestEvent({ attendees: [attendee] });
const phone = setUpPhone(event);

const banners = {} as Record<'home' | 'announcements', ReturnType<typeof useNotificationsBanner>>;

let permission: string | undefined;

function Screens() {
  permission = usePushNotifications().permissionStatus;
  banners.home = useNotificationsBanner('isHomeScreen');
  banners.announcements = useNotificationsBanner('isAnnouncementsScreen');
  return null;
}

const show = () =>
  phone.renderScreen(() => (
    <NotificationProvider>
      <Screens />
    </NotificationProvider>
  ));

const shown = () => [banners.home.isVisible, banners.announcements.isVisible];

// The banner needs both: push enabled in the build, and the status "denied". Single tests replace
// the status later.
beforeEach(() => {
  configuration.buildConfig.PUSH_NOTIFICATIONS_ENABLED = true;
  jest.spyOn(notifications, 'checkPermission').mockResolvedValue('denied');
});

afterEach(async () => {
  jest.restoreAllMocks();
  // The dismissal is stored under the event's ID and would otherwise hide the banner in the next
  // test.
  await keyValueStorage.removeItem(event.id);
});

// A dismissal at home stores `isHomeScreen: true`, which hides only that banner: [false, true]. A
// dismissal on the announcements screen sets `isAnnouncementsScreen`, which hides both: [false,
// false].
test.each([
  ['home', [false, true]],
  ['announcements', [false, false]],
] as const)(
  'after its dismissal on the screen "%s", the banner is visible on the home and announcements screens: %j',
  async (screen, expected) => {
    await show();
    await waitFor(() => expect(shown()).toEqual([true, true]));
    await act(() => banners[screen].dismissNotificationsBanner());
    await show();
    await waitFor(() => expect(shown()).toEqual(expected));
  },
);

test("allowing notifications also enables them in the attendee's account", async () => {
  const stored = () => phone.context.eventDatabase.getDocument('AttendeeLocal', ada.id);
  await phone.logIn(attendee);
  await show();
  // The request also changes what `checkPermission` returns, as on a real phone. The hook reads
  // the permission again after the request and updates the account only if that says "granted".
  jest.spyOn(notifications, 'requestPermission').mockImplementation(async () => {
    jest.spyOn(notifications, 'checkPermission').mockResolvedValue('granted');
    return 'granted';
  });
  await act(() => banners.home.checkAndRequestForDeviceNotificationPermissions());
  expect(await stored()).toMatchObject({ allowNotifications: true });
});

test('the banner is visible again after Android has withdrawn a permission', async () => {
  // With this preference in storage, "denied" would be reported as "blocked" and no banner would
  // appear. Reading "granted" removes it, so the later "denied" stays as it is and the banner
  // returns.
  await keyValueStorage.setItem('NOTIFICATION_PREFERENCE', '{"status":"blocked"}');
  jest.spyOn(notifications, 'checkPermission').mockResolvedValue('granted');
  await show();
  await waitFor(() => expect(permission).toBe('granted'));
  jest.spyOn(notifications, 'checkPermission').mockResolvedValue('denied');
  await show();
  await waitFor(() => expect(shown()).toEqual([true, true]));
});

test("an organiser's preview shows no banner", async () => {
  jest.spyOn(configuration, 'isAppInLivePreview').mockReturnValue(true);
  await show();
  // The wait ensures that the status would offer the banner, so that only the preview can be the
  // reason for its absence.
  await waitFor(() => expect(permission).toBe('denied'));
  // Gives a read of the dismissal time to finish. Before that, the banner would be hidden in any
  // case and the expectation would prove nothing.
  await act(() => keyValueStorage.getItem(event.id));
  expect(shown()).toEqual([false, false]);
});
