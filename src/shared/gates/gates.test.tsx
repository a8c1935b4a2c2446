import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { setNetworkState } from '@/platform/networkState.node';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { withAccessCheck } from './withAccessCheck';
import { withNetworkCheck } from './withNetworkCheck';

const event = createTestEvent();
const phone = setUpPhone(event);

const Speakers = ({ eventId }: { eventId: string }) => <Text>{`Speakers of ${eventId}`}</Text>;
Speakers.title = 'Speakers';

test('a screen is locked only where a policy says so, and until somebody logs in', async () => {
  const Gate = withAccessCheck(Speakers);
  expect({ ...Gate }).toMatchObject({ title: 'Speakers', displayName: 'WithAccessCheck(Speakers)' });
  const content = `Speakers of ${event.id}`;
  const message = 'You must log in to view this content.';

  await phone.show(Gate, { route: 'SpeakerListScreen' });
  expect(await screen.findByText(content)).toBeOnTheScreen();

  await phone.show(Gate, { route: 'Attendees' });
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await act(async () => {
    await phone.logIn(ada);
    await phone.client.refetchQueries({ include: 'active' });
  });
  expect(await screen.findByText(content)).toBeOnTheScreen();
});

test('the offline screen gives way once the phone is online, for good', async () => {
  const Gate = withNetworkCheck(
    () => <Text>attendees</Text>,
    () => <Text>offline</Text>,
  );
  setNetworkState({ isInternetReachable: null });
  render(<Gate />);
  expect(await screen.findByText('offline')).toBeOnTheScreen();
  act(() => setNetworkState({ isInternetReachable: true }));
  expect(screen.getByText('attendees')).toBeOnTheScreen();
  act(() => setNetworkState({ isInternetReachable: false }));
  expect(screen.getByText('attendees')).toBeOnTheScreen();
});
