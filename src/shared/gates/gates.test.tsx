import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { AuthManager } from '@/account/authManager';
import { setNetworkState } from '@/platform/network/networkState.node';
import { setUpPhone } from '@/testing/setUpPhone';
import { ada, createTestEvent } from '../../../sandbox/testEvent';
import { withAccessCheck } from './withAccessCheck';
import { withEventId } from './withEventId';
import { withNetworkCheck } from './withNetworkCheck';
import { withOfflineCheck } from './withOfflineCheck';

const event = createTestEvent();
const phone = setUpPhone(event);

const Speakers = ({ eventId }: { eventId: string }) => <Text>{`Speakers of ${eventId}`}</Text>;
Speakers.title = 'Speakers';

test('a screen is locked only if a policy covers it, and only until the user logs in', async () => {
  const Gate = withAccessCheck(Speakers);
  expect({ ...Gate }).toMatchObject({ title: 'Speakers', displayName: 'WithAccessCheck(Speakers)' });
  const content = `Speakers of ${event.id}`;
  const message = 'You must log in to view this content.';

  await phone.renderScreen(Gate, { route: 'SpeakerListScreen' });
  expect(await screen.findByText(content)).toBeOnTheScreen();

  await phone.renderScreen(Gate, { route: 'Attendees' });
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await act(async () => {
    await phone.logIn(ada);
    await phone.client.refetchQueries({ include: 'active' });
  });
  expect(await screen.findByText(content)).toBeOnTheScreen();
});

const setLock = (isSpeakerLoginRequired: boolean) =>
  phone.context.eventDatabase.updateDocument('EventAppConfig', event.id, {
    settings: { isSpeakerLoginRequired },
  });

test('a screen is locked and unlocked while it is open', async () => {
  await phone.renderScreen(withAccessCheck(Speakers, 'LockedSpeakers'));
  expect(await screen.findByText(`Speakers of ${event.id}`)).toBeOnTheScreen();
  await setLock(true);
  expect(await screen.findByText('You must log in to view this content.')).toBeOnTheScreen();
  expect(screen.queryByText(`Speakers of ${event.id}`)).not.toBeOnTheScreen();
  await setLock(false);
  expect(await screen.findByText(`Speakers of ${event.id}`)).toBeOnTheScreen();
});

function Page() {
  const [isUnfolded, setIsUnfolded] = useState(false);
  return <Text onPress={() => setIsUnfolded(true)}>{isUnfolded ? 'Unfolded' : 'Folded'}</Text>;
}

test('the screen keeps its state for a logged-in attendee while the organiser locks and unlocks it', async () => {
  await phone.logIn(ada);
  await phone.renderScreen(withAccessCheck(Page, 'LockedSpeakers'));
  fireEvent.press(await screen.findByText('Folded'));
  for (const isLocked of [true, false]) {
    await setLock(isLocked);
    await waitFor(() =>
      expect(Boolean(AuthManager.getInstance().getACLPolicy(event.id, 'LockedSpeakers'))).toBe(isLocked),
    );
    expect(screen.getByText('Unfolded')).toBeOnTheScreen();
  }
});

test("the offline screen disappears once the phone is online, and doesn't come back", async () => {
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

test('a screen receives the id of its event', async () => {
  await phone.renderScreen(withEventId(Speakers), { route: 'SpeakerListScreen' });
  expect(await screen.findByText(`Speakers of ${event.id}`)).toBeOnTheScreen();
});

test.each([true, false])('a screen receives touches unless it is offline (%s)', (isOffline) => {
  const onOfflinePress = jest.fn();
  const Gate = withOfflineCheck((_: { isOffline: boolean }) => <Text>attendees</Text>, onOfflinePress);
  render(<Gate isOffline={isOffline} />);
  expect(screen.root.props.onStartShouldSetResponderCapture()).toBe(isOffline);
  expect(onOfflinePress).toHaveBeenCalledTimes(isOffline ? 1 : 0);
});
