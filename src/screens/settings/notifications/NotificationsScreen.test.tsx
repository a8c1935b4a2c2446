/*
 * Renders the notification settings on a simulated phone and checks what the attendee sees when
 * saving or opening the system's settings goes wrong, and when two choices follow each other
 * quickly. Each test first fixes the permission status through `show`, then spies on the client or
 * the platform to force a failure or to record what is sent.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { notifications } from '@/platform/push/notifications';
import type { PermissionStatus } from '@/platform/push/types';
import { NotificationProvider } from '@/shared/notifications/NotificationProvider';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../../sandbox/testEvent';
import { NotificationsScreen } from './NotificationsScreen';

const phone = setUpPhone(createTestEvent(), ada);

// The spies sit on objects that all tests share, so a status or failure left in place would leak
// into the next test.
afterEach(() => jest.restoreAllMocks());

function show(status: PermissionStatus) {
  jest.spyOn(notifications, 'checkPermission').mockResolvedValue(status);
  return phone.renderScreen(() => (
    <NotificationProvider>
      <NotificationsScreen />
    </NotificationProvider>
  ));
}

test('a choice that fails to save is reverted, and an alert says so', async () => {
  await show('granted');
  const toggle = await screen.findByRole('switch', { checked: true });
  // Set after the switch has appeared, so that the screen opens normally and just the save fails.
  jest.spyOn(phone.client, 'mutate').mockRejectedValue(new Error('The disk is full'));
  fireEvent(toggle, 'valueChange', false);
  await screen.findByText('Something went wrong');
  fireEvent.press(screen.getByText('OK'));
  await screen.findByRole('switch', { checked: true });
});

test('a second choice is saved after the first one, and stays', async () => {
  await show('granted');
  const toggle = await screen.findByRole('switch', { checked: true });
  const mutate = jest.spyOn(phone.client, 'mutate');
  const sent = () => mutate.mock.calls.map(([{ variables }]) => variables?.attendee);
  fireEvent(toggle, 'valueChange', false);
  // The switch is already off here although the first save is still running, because the screen
  // shows the pending choice.
  fireEvent(screen.getByRole('switch', { checked: false }), 'valueChange', true);
  // The second choice must not be sent yet: two requests under way at once could arrive in the
  // wrong order.
  expect(sent()).toEqual([{ allowNotifications: false }]);
  await waitFor(() => expect(sent()).toEqual([{ allowNotifications: false }, { allowNotifications: true }]));
  expect(screen.getByRole('switch')).toBeChecked();
});

test('a button opens the system’s settings if notifications are blocked, and an alert appears if that fails', async () => {
  jest.spyOn(notifications, 'openSettings').mockRejectedValue(new Error('No such page'));
  await show('blocked');
  fireEvent.press(await screen.findByText('Get notifications'));
  await screen.findByText("We couldn't open settings. Please try again later.");
  expect(screen.queryByRole('switch')).toBeNull();
});
