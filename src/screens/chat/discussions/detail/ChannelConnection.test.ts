/*
 * Runs `ChannelConnection` with a `StreamChat` client whose channel query is replaced, and with
 * fake timers, so that long waits pass at once. `connect` starts an attempt and returns the means
 * to steer it: the membership that the next query finds, the notification, and the list of
 * reported states.
 */
import { StreamChat } from 'stream-chat';
import { ChannelConnection, type ConnectionState } from './ChannelConnection';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Connects to a discussion. `answers` are the successive responses of the discussions service. */
function connect(answers: string[], { isMember = false, isChatModerator = false } = {}) {
  const client = new StreamChat('key');
  // The membership is empty and never updated, so it counts as that of an ordinary member. With
  // `isChatModerator` set, the roles therefore differ, and a verification follows.
  const channel = { state: { membership: {} } } as ReturnType<StreamChat['channel']>;
  // Read anew by each query, so a test can turn the attendee into a member midway.
  const service = { isMember };
  jest
    .spyOn(client, 'queryChannels')
    .mockImplementation((async () => (service.isMember ? [channel] : [])) as never);
  // Uses up one answer per call. Once they run out, the status is null, which is neither
  // 'verified' nor 'busy'.
  const verifyChat = jest.fn(async () => ({
    status: answers.shift() ?? null,
    limit: 5,
    remaining: 0,
    resetAt: new Date(Date.now() + 10_000).toISOString(),
  }));
  const states: ConnectionState[] = [];
  const connection = new ChannelConnection({
    client,
    channelId: 'beans',
    isChatModerator,
    verifyChat,
    onChange: (state) => states.push(state),
  });
  connection.connect();
  const notify = () => client.dispatchEvent({ type: 'notification.added_to_channel', channel_id: 'beans' });
  return { connection, service, verifyChat, states, notify };
}

// The number is that of the expected verifications. A member whose role already matches needs
// none.
test.each([
  ['a member', [], { isMember: true }, 0, undefined],
  [
    'a member who has become a moderator',
    ['busy', 'verified'],
    { isMember: true, isChatModerator: true },
    2,
    undefined,
  ],
  [
    'a moderator who is refused',
    ['denied'],
    { isMember: true, isChatModerator: true },
    1,
    'status of denied',
  ],
  ['an attendee who is refused', ['busy', 'denied'], {}, 2, 'status of denied. response: {"limit":5'],
  ['an attendee whose channel never appears', ['verified'], {}, 1, 'Timed out waiting for channel'],
])('connecting %s ends with the right state', async (_, answers, who, calls, error) => {
  const { verifyChat, states } = connect(answers, who);
  await jest.runAllTimersAsync();
  expect(verifyChat).toHaveBeenCalledTimes(calls);
  expect(states.at(-1)).toMatchObject(
    error ? { error: expect.stringContaining(error) } : { status: 'connected' },
  );
});

test('while the service is busy, a notification about the membership connects the attendee once', async () => {
  const { service, verifyChat, states, notify } = connect(['busy']);
  // The wait lasts at least until `resetAt`, 10 seconds after the request, so the second request
  // isn't due yet.
  await jest.advanceTimersByTimeAsync(9_999);
  service.isMember = true;
  // Both notifications start a lookup. The first to finish sets `hasChannel`, and the other then
  // returns without reporting, hence the single 'connected'.
  notify();
  notify();
  await jest.runAllTimersAsync();
  expect(verifyChat).toHaveBeenCalledTimes(1);
  expect(states.map(({ status }) => status)).toEqual([
    'connectingStream',
    'verifyingMembership',
    'connected',
  ]);
});

test('a cancelled connection sends no further requests, and reports no further states', async () => {
  const { connection, verifyChat, states } = connect(['busy']);
  // Lets the pending promises settle, so that the cancellation hits the busy wait.
  await jest.advanceTimersByTimeAsync(1);
  connection.cancel();
  await jest.runAllTimersAsync();
  expect(verifyChat).toHaveBeenCalledTimes(1);
  expect(states.at(-1)?.status).toBe('verifyingMembership');
});
