import '@/testing/webSocket';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { AppState, Text } from 'react-native';
import { setNetworkState } from '@/platform/network/networkState.node';
import * as pauses from '@/platform/network/withJitter';
import { wait } from '@/services/wait';
import { setUpPhone } from '@/testing/setUpPhone';
import { spyOnTimeouts } from '@/testing/spyOnTimeouts';
import { endTimers } from '@/testing/timers';
import { createSandboxClient } from '../../../../e2e/support/sandboxClient';
import { toChatUser } from '../../../../sandbox/chat/room';
import type { DemoDiscussion } from '../../../../sandbox/events/types';
import { ada as anybody, createTestEvent } from '../../../../sandbox/testEvent';
import { ChatThreadScreen } from './ChatThreadScreen';
import type { ChatChannelViewProps } from './channelView/ChatChannelView';
import { DiscussionsDetailsScreen } from './detail/DiscussionsDetailsScreen';
import { DiscussionsChatInfoScreen } from './info/DiscussionsChatInfoScreen';
import { DiscussionsMainScreen } from './list/DiscussionsMainScreen';

// stream-chat-expo doesn't load in Jest. The tests in e2e/ cover it.
jest.mock('../kitViews', () => {
  const { Text } = require('react-native');
  const ChatChannelView = ({ channel }: ChatChannelViewProps) => (
    <Text aria-label={channel.state.membership.is_moderator ? 'as moderator' : 'as member'}>The room</Text>
  );
  return { ChatChannelView };
});

const ada = { ...anybody };
const beans: DemoDiscussion = {
  id: 'beans',
  title: 'Beans',
  description: 'Light or dark?',
  participants: [],
};
const event = createTestEvent({ attendees: [ada], discussions: [beans] });
const phone = setUpPhone(event);
const sandbox = createSandboxClient(() => phone.sandbox.url);
// stream-chat 9 never clears the timer with which it waits for its socket.
afterAll(endTimers);

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();
const setHours = (from: number, to: number) =>
  Object.assign(beans, { startDate: inHours(from), endDate: inHours(to) });

async function openRoom(discussionId = 'beans'): Promise<void> {
  await phone.logIn(ada);
  await phone.renderScreen(DiscussionsDetailsScreen, {
    route: 'DiscussionsDetails',
    params: { discussionId },
  });
}

beforeEach(() => {
  ada.visibility = 'Public';
  setHours(-1, 1);
  setNetworkState({ isInternetReachable: true });
});

test.each([
  ['Discussions', DiscussionsMainScreen],
  ['DiscussionsDetails', DiscussionsDetailsScreen],
  ['DiscussionsChatInfo', DiscussionsChatInfoScreen],
  ['ChatThread', ChatThreadScreen],
])("%s asks users who aren't logged in to log in", async (route, Screen) => {
  await phone.renderScreen(Screen, { route, params: { discussionId: 'beans' } });
  await screen.findByText('Log in to view the available discussions.');
});

test('a hidden attendee can join a discussion after becoming visible', async () => {
  ada.visibility = 'Private';
  await openRoom();
  fireEvent.press(await screen.findByTestId('discussions-visibility-button'));
  await screen.findByText('The room');
});

test.each([
  [1, 2, "It's not time yet"],
  [-2, -1, 'The chat is now closed'],
  [1, -1, "We couldn't connect you"],
])('a discussion whose chat lasts from hour %d to hour %d shows: %s', async (from, to, notice) => {
  setHours(from, to);
  await openRoom();
  await screen.findByText(notice);
});

test("a discussion's chat opens by itself at its start", async () => {
  setHours(1 / 3600, 1);
  await openRoom();
  await screen.findByText('The room');
});

test('a chat whose end was postponed opens again after its old end', async () => {
  setHours(-1, 2 / 60);
  const timers = spyOnTimeouts(61_000, 120_001);
  await openRoom();
  await screen.findByText('The room');
  setHours(-1, 1);
  const later = Date.now() + 2 * 60_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  act(timers.runOut);
  expect(screen.queryByText('The room')).toBeNull();
  await screen.findByText('The room');
  clock.mockRestore();
});

test('a former moderator joins a discussion as an ordinary member', async () => {
  const { chat } = phone.sandbox.world;
  chat.join(chat.room('discussion', 'beans'), toChatUser(event, ada), true);
  await openRoom();
  await screen.findByLabelText('as member');
});

test('an unknown discussion shows an error', async () => {
  await openRoom('tea');
  await screen.findByTestId('discussions-details-screen-chat-error');
});

test('after a failed request, a discussion opens as soon as the service responds', async () => {
  AppState.currentState = 'active';
  jest.spyOn(pauses, 'withJitter').mockReturnValue(100);
  await sandbox.fail('discussions', 500);
  await openRoom();
  await screen.findByText("We couldn't connect you");
  await sandbox.restoreAll();
  await screen.findByText('The room');
  jest.restoreAllMocks();
});

test('an attendee who sends a message is reported as a participant of the discussion', async () => {
  await openRoom();
  await screen.findByText('The room');
  const { chat } = phone.sandbox.world;
  const room = chat.room('discussion', 'beans');
  await waitFor(() => expect([...chat.connections.values()][0]?.watched.has(room)).toBe(true));
  chat.post(room, toChatUser(event, ada), { text: 'Dark' });
  await waitFor(() => expect(beans.participants).toEqual([ada.id]));
});

function TwoTabs() {
  const [areBothOpen, setBothOpen] = useState(true);
  return (
    <>
      <DiscussionsDetailsScreen />
      {areBothOpen && <DiscussionsDetailsScreen />}
      <Text onPress={() => setBothOpen(false)}>Leave one</Text>
    </>
  );
}

test('a discussion still receives messages after it was closed in another tab', async () => {
  await phone.logIn(ada);
  await phone.renderScreen(TwoTabs, { route: 'DiscussionsDetails', params: { discussionId: 'beans' } });
  await waitFor(() => expect(screen.getAllByText('The room')).toHaveLength(2));
  const { chat } = phone.sandbox.world;
  const isWatched = () => [...chat.connections.values()][0]?.watched.has(chat.room('discussion', 'beans'));
  await waitFor(() => expect(isWatched()).toBe(true));
  fireEvent.press(screen.getByText('Leave one'));
  await act(() => wait(200));
  expect(isWatched()).toBe(true);
});

test('the list of discussions can be loaded again after an error, and stays when a later update fails', async () => {
  await phone.logIn(ada);
  await sandbox.fail('discussions', 500);
  await phone.renderScreen(DiscussionsMainScreen, { route: 'Discussions' });
  await screen.findByText('Try again');
  act(() => setNetworkState({ isInternetReachable: false }));
  await screen.findByTestId('discussions-main-screen-offline-snackbar');
  expect(screen.queryByText('No discussions yet')).not.toBeOnTheScreen();
  act(() => setNetworkState({ isInternetReachable: true }));
  await sandbox.restoreAll();
  fireEvent.press(screen.getByText('Try again'));
  await screen.findByText('More discussions');

  await sandbox.fail('discussions', 500);
  const list = screen.getByTestId('discussions-main-screen-discussions-list-scroll-view');
  await act(() => list.props.refreshControl.props.onRefresh());
  expect(screen.getByText('More discussions')).toBeOnTheScreen();
});

test('the list keeps its discussions while the phone is offline', async () => {
  await phone.logIn(ada);
  await phone.renderScreen(DiscussionsMainScreen, { route: 'Discussions' });
  await screen.findByText('More discussions');
  act(() => setNetworkState({ isInternetReachable: false }));
  await screen.findByTestId('discussions-main-screen-offline-snackbar');
  expect(
    screen.getByRole('button', { name: /Beans\. Light or dark\?\. Chat is live until/ }),
  ).toBeOnTheScreen();
});
