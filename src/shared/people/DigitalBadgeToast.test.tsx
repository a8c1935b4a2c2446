/*
 * Checks that pressing the toast's action opens the badge, hides the toast and records in the
 * user's data that it has been shown.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationActions } from '@/navigation/navigationActions';
import { setUpPhone } from '@/testing/setUpPhone';
import { createTestEvent } from '../../../sandbox/testEvent';
import { DigitalBadgeToast } from './DigitalBadgeToast';

const event = createTestEvent();
const phone = setUpPhone(event);

test("the toast opens the badge, and isn't shown again", async () => {
  const openBadge = jest.spyOn(NavigationActions, 'navigateToMeTabDigitalBadge').mockImplementation();
  await phone.renderScreen(() => (
    <DigitalBadgeToast environment={event.environment} eventId={event.id} shouldShowToast />
  ));
  // The toast's own press handler only navigates. The test therefore relies on the snackbar
  // calling `onDismiss` after its action too.
  await act(async () => fireEvent.press(screen.getByText('View')));
  expect(openBadge).toHaveBeenCalledWith(event.environment, event.id);
  expect(screen.queryByText('Your QR code is available on your profile.')).toBeNull();
  // The toast doesn't wait for its mutation, so the record may appear in the database later than
  // the toast disappears.
  await waitFor(async () =>
    expect(await phone.context.eventDatabase.getDocument('UserData')).toMatchObject({
      isDigitalBadgeToastShowedBefore: true,
    }),
  );
});
