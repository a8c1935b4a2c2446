import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AppState } from 'react-native';
import * as pauses from '@/platform/network/withJitter';
import { holdResponse } from '@/testing/holdResponse';
import { setUpPhone } from '@/testing/setUpPhone';
import { createStreamedEvent, setStreamStatus } from '@/testing/streamedEvent';
import { watchBackButton } from '@/testing/watchBackButton';
import { ada, testSession } from '../../../../sandbox/testEvent';
import { SessionDetailScreen } from '../SessionDetailScreen';
import { sessionTestIds } from '../testIds';

const event = createStreamedEvent();
event.webcasts?.push({ sessionId: 'clinic', format: 'Live' });
event.documents.push({
  ...testSession('clinic'),
  displayOnAgenda: true,
  isIncluded: false,
  isOpenForPlexa: true,
  associatedRegistrationTypes: [],
  startTime: new Date().toISOString(),
  endTime: new Date(Date.now() + 3_600_000).toISOString(),
});
const phone = setUpPhone(event, ada);

async function watch(sessionId = 'keynote') {
  await phone.renderScreen(SessionDetailScreen, { route: 'SessionDetail', params: { sessionId } });
  fireEvent.press(await screen.findByText('Watch live stream'));
}

const findPlayer = () => screen.findByTestId('video-player');

const expectEncounters = (...expected: [mode: string, secondsPlayed: number][]) =>
  waitFor(async () => {
    const encounters = await (await fetch(`${phone.sandbox.url}/control/graphql/encounters`)).json();
    expect(encounters).toMatchObject(expected.map(([mode, secondsPlayed]) => ({ mode, secondsPlayed })));
  });

/** Changes the stream's status. The page misses changes until its subscription is open, so the change is repeated. */
const changeStream = (status: string, expectChange: () => unknown) =>
  waitFor(async () => {
    await setStreamStatus(phone.sandbox, 'keynote', status);
    expectChange();
  });

/** Moves the end of the keynote to `minutes` from now. */
async function endIn(minutes: number) {
  const session = event.documents.find(({ id }) => id === 'keynote');
  const change = { endTime: new Date(Date.now() + minutes * 60_000).toISOString() };
  phone.sandbox.world.documents.save(event, { ...session, type: 'Session', id: 'keynote', ...change });
  await act(() => phone.context.eventDatabase.updateDocument('Session', 'keynote', change));
}

afterEach(() => jest.restoreAllMocks());

test('watching is reported as attendance until the player is closed', async () => {
  const timers = jest.spyOn(globalThis, 'setInterval');
  const tick = (period: number) =>
    act(async () => {
      for (const [callback, delay] of timers.mock.calls) if (delay === period) await callback();
    });
  await watch();
  const player = await findPlayer();
  expect((await fetch(player.props.streamUrl)).status).toBe(200);
  fireEvent(player, 'stateChange', 'Playing');
  fireEvent(player, 'progress', 12.7);
  await expectEncounters(['CHECKIN', 0]);
  await tick(10_000);
  await tick(60_000);

  fireEvent.press(screen.getByLabelText('Close Button'));
  await tick(60_000);
  await expectEncounters(['CHECKIN', 0], ['HEARTBEAT', 12], ['CHECKOUT', 12]);
  expect(screen.getByText('Watch live stream')).toBeOnTheScreen();
});

test('a late stream plays once it is live, and the attendee is checked out when it finishes', async () => {
  await setStreamStatus(phone.sandbox, 'keynote', 'Standby');
  await watch();
  await screen.findByText('We’re almost ready');

  await changeStream('Processing', () => screen.getByTestId('video-player'));
  const { streamUrl } = (await findPlayer()).props;
  fireEvent(await findPlayer(), 'error', new Error('403'));
  const player = await findPlayer();
  expect(player.props.streamUrl).not.toBe(streamUrl);
  fireEvent(player, 'stateChange', 'Playing');
  fireEvent.press(screen.getByLabelText('View full screen'));
  await changeStream('Finished', () => screen.getByText('The stream has ended'));
  await expectEncounters(['CHECKIN', 0], ['CHECKOUT', 0]);

  fireEvent.press(screen.getByLabelText('Close Button'));
  expect(screen.queryByText('Watch live stream')).toBeNull();
});

test('the back button first leaves full screen, and then the page', async () => {
  const pressBack = watchBackButton();
  await watch();
  fireEvent.press(await screen.findByLabelText('View full screen'));
  await screen.findByLabelText('Exit full screen');
  expect(await pressBack()).toBe(true);
  await screen.findByLabelText('View full screen');
  expect(await pressBack()).toBe(false);
});

test('a playback error is shown, and playback can be started again', async () => {
  await watch();
  fireEvent(await findPlayer(), 'error', new Error('404'));
  await screen.findByText('Well, this is unexpected');
  fireEvent.press(screen.getByLabelText('Close Button'));
  fireEvent.press(screen.getByText('Watch live stream'));
  expect(await findPlayer()).toBeOnTheScreen();
});

test('a stream that fails restarts once with a new token, and is retried later if that fails', async () => {
  AppState.currentState = 'active';
  await watch();
  const player = await findPlayer();
  const { streamUrl } = player.props;
  fireEvent(player, 'stateChange', 'Playing');
  fireEvent(player, 'error', new Error('Behind the live window'));
  expect(screen.queryByTestId('video-player')).toBeNull();
  const next = await findPlayer();
  expect(next.props.streamUrl).not.toBe(streamUrl);
  jest.spyOn(pauses, 'withJitter').mockReturnValue(100);
  fireEvent(next, 'error', new Error('404'));
  await screen.findByText('Well, this is unexpected');
  expect(await findPlayer()).toBeOnTheScreen();
});

test('a stream that returns after an interruption is paused only if the attendee had paused it', async () => {
  const drop = async () => {
    await changeStream('Disconnected', () => screen.getByText('The stream has ended'));
    await changeStream('Processing', () => screen.getByTestId('video-player'));
  };
  await watch();
  fireEvent(await findPlayer(), 'stateChange', 'Ended');
  await drop();
  expect(await findPlayer()).toHaveProp('paused', false);

  fireEvent.press(screen.getByLabelText('Pause video'));
  await drop();
  expect(await findPlayer()).toHaveProp('paused', true);
  fireEvent.press(screen.getByLabelText('Close Button'));
  fireEvent.press(screen.getByText('Watch live stream'));
  expect(await findPlayer()).toHaveProp('paused', false);
});

test('a response that was requested before the stream went live does not stop the stream', async () => {
  await setStreamStatus(phone.sandbox, 'keynote', 'Standby');
  await watch();
  await screen.findByText('We’re almost ready');

  const response = holdResponse('sessionDetail');
  const { refreshControl } = screen.getByTestId(sessionTestIds.SCROLL_VIEW).props;
  act(() => void refreshControl.props.onRefresh());
  await response.isHeld();
  await changeStream('Processing', () => screen.getByTestId('video-player'));
  await response.deliver();
  expect(await findPlayer()).toBeOnTheScreen();
});

test('a playback error disappears once the stream has been interrupted and is live again', async () => {
  await watch();
  fireEvent(await findPlayer(), 'error', new Error('404'));
  await screen.findByText('Well, this is unexpected');
  await changeStream('Disconnected', () => screen.getByText('The stream has ended'));
  await changeStream('Processing', () => screen.getByTestId('video-player'));
});

test('a session that is extended no longer counts as ended in an open player', async () => {
  await endIn(1);
  await setStreamStatus(phone.sandbox, 'keynote', 'Disconnected');
  await watch();
  await screen.findByText('The session has ended');
  await endIn(30);
  await screen.findByText('The stream has ended');
});

test('a stream that is interrupted after the scheduled end can be watched again once it is back', async () => {
  await endIn(-1);
  await setStreamStatus(phone.sandbox, 'keynote', 'Processing');
  await watch();
  await findPlayer();
  await changeStream('Disconnected', () => screen.getByText('The session has ended'));
  fireEvent.press(screen.getByLabelText('Close Button'));
  expect(screen.queryByText('Watch live stream')).toBeNull();
  await changeStream('Processing', () => screen.getByText('Watch live stream'));
});

test("watching a session adds it to the schedule, and plays with the attendee's token", async () => {
  await watch('clinic');
  expect((await fetch((await findPlayer()).props.streamUrl)).status).toBe(200);
  expect(screen.getByText('Remove session')).toBeOnTheScreen();
});
