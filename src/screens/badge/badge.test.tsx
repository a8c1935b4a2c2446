/*
 * Runs the badge screens on a simulated phone with a test event. The tests cover who gets a code,
 * the profile reload after leaving the badge, the rule for required names and the life of a draft.
 * They share one phone and one attendee object, so changes made by one test can be seen by later
 * ones.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigationRef } from '@/navigation/navigationRef';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { DigitalBadgeScreen } from './DigitalBadgeScreen';
import { EditDigitalBadgeScreen } from './EditDigitalBadgeScreen';
import { EditDigitalBadgeScreenView } from './EditDigitalBadgeScreenView';
import { badgeTestIds } from './testIds';

/**
 * The check-in test changes this object in place and expects the phone to load the new value, so
 * createTestEvent must be given this very object and not a copy.
 */
const attendee = { ...ada, confirmationNumber: 'C7', isCheckedIn: false };
const phone = setUpPhone(createTestEvent({ attendees: [attendee] }));

test.each([
  ['a visitor', 'You must log in to view this content.'],
  ['an attendee without a confirmation number', 'Well, this is unexpected'],
])('%s sees no QR code', async (who, reason) => {
  if (who !== 'a visitor') {
    await phone.logIn(ada);
    // This document names no confirmation number, and without one useBadge reports the badge as
    // missing.
    await phone.context.eventDatabase.updateDocument('Attendee', ada.id, { id: ada.id, firstName: 'Ada' });
  }
  await phone.renderScreen(DigitalBadgeScreen, { route: 'DigitalBadge' });
  await screen.findByText(reason);
  expect(screen.queryByTestId(badgeTestIds.EDIT)).toBeNull();
});

test('an attendee whose badge was scanned is shown as checked in after closing it', async () => {
  await phone.logIn(attendee);
  await phone.renderScreen(DigitalBadgeScreen, { route: 'DigitalBadge' });
  await screen.findByTestId(badgeTestIds.EDIT);
  // The screen has already loaded the value false, which is the condition for loading the profile
  // again on leaving.
  attendee.isCheckedIn = true;
  // Unmounting runs the cleanup of the focus effect, which starts the reload. Nothing awaits that
  // reload, hence the polling below.
  screen.unmount();
  await waitFor(async () =>
    expect(await phone.context.eventDatabase.getDocument('AttendeeLocal', ada.id)).toMatchObject({
      eventParticipant: true,
    }),
  );
});

test('a name can’t be removed from the badge, but isn’t required if it was missing before', async () => {
  const onSave = jest.fn();
  await phone.renderScreen(() => (
    <EditDigitalBadgeScreenView details={{ lastName: 'Moreno' }} onSave={onSave} onClose={jest.fn()} />
  ));
  const save = (lastName: string) => {
    fireEvent.changeText(screen.getByLabelText('Last name'), lastName);
    fireEvent.press(screen.getByText('Save'));
  };
  await screen.findByText('Save');
  // A single space must count as missing too.
  save(' ');
  await screen.findByText('Required');
  expect(onSave).not.toHaveBeenCalled();
  save('Ruiz');
  // The first name was absent from the details, so saving succeeds without it.
  await waitFor(() => expect(onSave.mock.calls[0]?.[0]).toEqual({ lastName: 'Ruiz' }));
});

test('typed text stays when the editor is closed by the phone’s back button, but not when it is cancelled', async () => {
  await phone.renderScreen(EditDigitalBadgeScreen, { route: 'EditDigitalBadge', params: { attendee } });
  // Each call pushes another editor, which mounts anew and reads the draft again.
  const openNextEditor = (company = 'Tea & Co') => {
    const params = { attendee: { ...attendee, company } };
    act(() => navigationRef.dispatch(StackActions.push('EditDigitalBadge', params)));
    return screen.findByLabelText('Title');
  };
  fireEvent.changeText(await openNextEditor(), 'Barista');
  act(() => navigationRef.goBack());
  // The profile may have changed meanwhile.
  expect(await openNextEditor('Coffee & Co')).toHaveDisplayValue('Barista');
  // The draft holds only the changed title, so the company comes from the newer profile.
  expect(screen.getByLabelText('Company')).toHaveDisplayValue('Coffee & Co');
  fireEvent.press(screen.getByText('Cancel'));
  expect(await openNextEditor()).toHaveDisplayValue('');
});
