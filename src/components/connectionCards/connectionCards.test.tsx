import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithTheme } from '@/testing/renderWithTheme';
import { ConnectionCard } from './ConnectionCard';
import { PendingConnectionCard } from './PendingConnectionCard';

const ben = { id: 'ben', contactId: 'c1', firstName: 'Ben', lastName: 'Okoro', fullName: 'Ben Okoro' };

test.each([
  [true, true, true, 'Schedule appointment with Ben Okoro', 'appointment'],
  [true, false, true, 'Message Ben Okoro', 'message'],
  [undefined, true, true, 'Message Ben Okoro', 'message'],
  [false, true, false, "Go to Ben Okoro's profile", 'profile'],
])(
  'if the attendee can meet: %s, with appointments: %s and messages: %s, the card offers "%s"',
  async (canMeet, appointmentEnabled, messageEnabled, label, way) => {
    const taken: string[] = [];
    await renderWithTheme(
      <ConnectionCard
        item={{ ...ben, attendee: canMeet === undefined ? undefined : { canMeet } }}
        {...{ appointmentEnabled, messageEnabled }}
        onItemPress={() => taken.push('profile')}
        buttonActions={{
          onPressAppointment: () => taken.push('appointment'),
          onPressMessage: () => taken.push('message'),
        }}
      />,
    );
    fireEvent.press(screen.getByLabelText(label));
    expect(taken).toEqual([way]);
  },
);

describe('an invitation', () => {
  const send = jest.fn();
  const remove = jest.fn();
  const press = (label: string) => act(async () => fireEvent.press(screen.getByText(label)));

  beforeEach(async () => {
    jest.useFakeTimers();
    send.mockReset();
    remove.mockReset();
    await renderWithTheme(
      <PendingConnectionCard
        item={ben}
        onAcceptRequest={send}
        onDenyRequest={send}
        removeItemFromArray={remove}
        onItemPress={jest.fn()}
        onError={jest.fn()}
        setConnectToastVisible={jest.fn()}
      />,
    );
  });
  afterEach(() => jest.useRealTimers());

  test('that was accepted cannot be answered again, and disappears after two seconds', async () => {
    send.mockResolvedValue({ success: true });
    await press('Accept');
    await press('Ignore');
    act(() => jest.advanceTimersByTime(1999));
    expect(send).toHaveBeenCalledTimes(1);
    expect(remove).not.toHaveBeenCalled();
    act(() => jest.advanceTimersByTime(1));
    expect(remove).toHaveBeenCalledWith(ben);
  });

  test('stays visible until ignoring it has succeeded', async () => {
    await press('Ignore');
    expect(remove).not.toHaveBeenCalled();
    send.mockResolvedValue({ success: true });
    await press('Ignore');
    expect(remove).toHaveBeenCalledWith(ben);
  });
});
