import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { DigitalBadgeScreen } from './DigitalBadgeScreen';
import { EditDigitalBadgeScreenView } from './EditDigitalBadgeScreenView';
import { badgeTestIds } from './testIds';

const attendee = { ...ada, confirmationNumber: 'C7', isCheckedIn: false };
const phone = setUpPhone(createTestEvent({ attendees: [attendee] }));

test.each([
  ['a visitor', 'You must log in to view this content.'],
  ['an attendee without a confirmation number', 'Well, this is unexpected'],
])('%s gets no code', async (who, reason) => {
  if (who !== 'a visitor') {
    await phone.logIn(ada);
    await phone.context.eventDatabase.updateDocument('Attendee', ada.id, { id: ada.id, firstName: 'Ada' });
  }
  await phone.renderScreen(DigitalBadgeScreen, { route: 'DigitalBadge' });
  await screen.findByText(reason);
  expect(screen.queryByTestId(badgeTestIds.EDIT)).toBeNull();
});

test('whoever has been scanned is known as checked in once they leave the code', async () => {
  await phone.logIn(attendee);
  await phone.renderScreen(DigitalBadgeScreen, { route: 'DigitalBadge' });
  await screen.findByTestId(badgeTestIds.EDIT);
  attendee.isCheckedIn = true;
  screen.unmount();
  await waitFor(async () =>
    expect(await phone.context.eventDatabase.getDocument('AttendeeLocal', ada.id)).toMatchObject({
      eventParticipant: true,
    }),
  );
});

test('a name that was there can’t be cleared, and one that wasn’t is not asked for', async () => {
  const onSave = jest.fn();
  await phone.renderScreen(() => (
    <EditDigitalBadgeScreenView details={{ lastName: 'Moreno' }} onSave={onSave} onClose={jest.fn()} />
  ));
  const save = (lastName: string) => {
    fireEvent.changeText(screen.getByLabelText('Last name'), lastName);
    fireEvent.press(screen.getByText('Save'));
  };
  await screen.findByText('Save');
  save(' ');
  await screen.findByText('Required');
  expect(onSave).not.toHaveBeenCalled();
  save('Ruiz');
  await waitFor(() => expect(onSave.mock.calls[0]?.[0]).toEqual({ lastName: 'Ruiz' }));
});
