/*
 * Runs the batching log client on fake timers with a stubbed `fetch`, so that a send can be
 * stepped to the exact millisecond. The stub either records a request's body in `bodies` or, while
 * `isOffline` is set, rejects as a lost connection would. Both variables are shared and reset
 * before each test. The tests log through the function from `createClient`, advance the clock past
 * the waiting time, and then read what was posted.
 */
import { DebugLevels } from './logger';
import { createRemoteLogClient } from './remoteLogClient';

const bodies: string[] = [];
let isOffline = false;

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, since the `fetch` stub and `sentMessages` refer to this same array.
  bodies.length = 0;
  isOffline = false;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (request) => {
    if (isOffline) throw new TypeError('Network request failed');
    bodies.push(await (request as Request).text());
    return new Response();
  });
});

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

function createClient(getContext = () => ({})) {
  const client = createRemoteLogClient({
    url: 'http://localhost/log',
    getContext,
    maxMessagesPerInterval: 3,
    maxWaitMs: 5000,
  });
  // The small limit of 3 lets a few entries overflow the queue, and the fixed time keeps the
  // output the same in each run.
  return (message: string, ...details: unknown[]) =>
    client.log({ level: DebugLevels.WARN, tag: 'test', message, details, time: new Date(0) });
}

const sentMessages = () =>
  bodies.map((body) => JSON.parse(body).map((entry: { message: string }) => entry.message));

test('entries are sent in one batch, and those beyond the limit are only counted', async () => {
  const context = { eventId: 'E1' };
  const log = createClient(() => ({ ...context }));
  log('a');
  // An entry is serialised when it is logged, so 'a' keeps E1 although the context changes before
  // the batch is sent.
  context.eventId = 'E2';
  // With 'a' already queued, 'b' and 'c' fill the queue to 3. 'd' and 'e' just raise the dropped
  // count to 2.
  for (const message of ['b', 'c', 'd', 'e']) log(message);
  // The first entry started the timer at 0 ms and later ones don't restart it, so the batch is due
  // at 5000 ms, not at 4999.
  await jest.advanceTimersByTimeAsync(4999);
  expect(bodies).toEqual([]);
  await jest.advanceTimersByTimeAsync(1);

  const [batch] = bodies.map((body) => JSON.parse(body));
  expect(batch).toHaveLength(4);
  expect(batch[0]).toMatchObject({ eventId: 'E1', level: 'WARN', tag: 'test', message: 'a' });
  expect(batch[1]).toMatchObject({ eventId: 'E2', message: 'b' });
  // The count is an entry of its own after the three messages. It carries the context at the time
  // of sending, hence E2.
  expect(batch[3]).toEqual({ eventId: 'E2', dropped: 2 });
});

test('entries that were logged offline are sent with the next batch', async () => {
  const log = createClient();
  isOffline = true;
  log('offline');
  // This send fails and puts its batch back into the queue. No timer runs after that until another
  // entry is logged.
  await jest.advanceTimersByTimeAsync(5000);
  isOffline = false;
  log('online');
  await jest.advanceTimersByTimeAsync(5000);

  expect(sentMessages()).toEqual([['offline', 'online']]);
});

test('passwords, tokens and session ids are removed before entries are sent', async () => {
  // The field name `isAccessCodeRequired` matches the pattern for secrets, but a boolean carries
  // no text and stays readable. The self-reference added below would make `JSON.stringify` throw
  // if the depth weren't limited.
  const circular: Record<string, unknown> = { isAccessCodeRequired: true, code: 1015 };
  circular.self = circular;
  const log = createClient();
  // Each secret takes another route: a query parameter, a bearer token in capitals, field names at
  // two depths, JSON inside an error's message, an error's cause, and a field named exactly
  // `session`.
  log(
    'GET /x?environment=production&accessCode=secret-1 with BEARER secret-2-secret-2-secret-2 failed',
    { plannerToken: 'secret-3', headers: { Authorization: 'secret-4', 'X-Zozira-CSRF': 'secret-5' } },
    new Error('Refused: {"session_id":"secret-6"}', { cause: { refreshToken: 'secret-7' } }),
    { session: 'secret-8', channels: ['public'] },
    circular,
  );
  await jest.advanceTimersByTimeAsync(5000);

  expect(bodies[0]).not.toContain('secret');
  for (const useful of [
    'environment=production',
    'Refused',
    'public',
    '1015',
    '"isAccessCodeRequired":true',
  ]) {
    expect(bodies[0]).toContain(useful);
  }
});
