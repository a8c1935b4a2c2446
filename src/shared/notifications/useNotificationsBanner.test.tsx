import { act, waitFor } from '@testing-library/react-native';
import { notifications } from '@/platform/push/notifications';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import * as configuration from '@/services/settings/configuration';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { NotificationProvider, usePushNotifications } from './NotificationProvider';
import { useNotificationsBanner } from './useNotificationsBanner';

const event = createTestEvent();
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
  phone.show(() => (
    <NotificationProvider>
      <Screens />
    </NotificationProvider>
  ));

const shown = () => [banners.home.isVisible, banners.announcements.isVisible];

beforeEach(() => {
  configuration.buildConfig.PUSH_NOTIFICATIONS_ENABLED = true;
  jest.spyOn(notifications, 'checkPermission').mockResolvedValue('denied');
});

afterEach(async () => {
  jest.restoreAllMocks();
  await keyValueStorage.removeItem(event.id);
});

test.each([
  ['home', [false, true]],
  ['announcements', [false, false]],
] as const)(
  'once dismissed on the screen "%s" it shows at home and beside announcements: %j',
  async (screen, expected) => {
    await show();
    await waitFor(() => expect(shown()).toEqual([true, true]));
    await act(() => banners[screen].dismissNotificationsBanner());
    await show();
    await waitFor(() => expect(shown()).toEqual(expected));
  },
);

test('a planner’s preview offers none', async () => {
  jest.spyOn(configuration, 'isAppInLivePreview').mockReturnValue(true);
  await show();
  await waitFor(() => expect(permission).toBe('denied'));
  await act(() => keyValueStorage.getItem(event.id));
  expect(shown()).toEqual([false, false]);
});
