/*
 * Tests a running sandbox from outside, over HTTP and WebSocket. All tests share one sandbox with
 * three events: one with an access code, one that requires a login and one that is over. `ask`
 * sends requests as the app would, `control` changes faults and reads reports, and some tests
 * reach into `sandbox.world` to create logins or sessions directly. Since the state is shared,
 * faults are removed after each test that sets them, whereas logins and check-ins remain.
 */
import { once } from 'node:events';
import { get } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import { WebSocket } from 'ws';
import { type Sandbox, startSandbox } from './server';
import { ada, createTestEvent } from './testEvent';

/**
 * The tests send this code in lower case, which also shows that its case doesn't matter.
 */
const event = createTestEvent({ access: { isLoginRequired: false, accessCode: 'BREW' } });
const lockedEvent = createTestEvent({ id: 'locked', access: { isLoginRequired: true } });
const pastEvent = createTestEvent({ id: 'past', access: { isLoginRequired: false, isOver: true } });

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ events: () => [event, lockedEvent, pastEvent] });
});
afterAll(() => sandbox.stop());

/**
 * Any body makes this a POST, even an empty object. Without one, `JSON.stringify` returns
 * undefined and a GET is sent.
 */
const ask = (path: string, body?: object, headers = {}) =>
  fetch(`${sandbox.url}${path}`, { method: body ? 'POST' : 'GET', body: JSON.stringify(body), headers });

const control = (method: string, path: string, body?: object) =>
  fetch(`${sandbox.url}/control/${path}`, { method, body: JSON.stringify(body) });

describe('faults', () => {
  const search = (eventId = event.id) =>
    ask(`/pr53/tarnel/v1/events/search/${eventId}?environment=production`);
  // Without this, a fault with no `times` would also affect the tests that follow.
  afterEach(() => control('DELETE', 'faults'));

  test('a fault affects only the given service', async () => {
    await control('PUT', 'faults/event-search', { status: 503 });
    expect((await search()).status).toBe(503);
    expect((await ask('/tarnel/v1/apps/some.app/versions/verify')).status).toBe(200);
  });

  test('a fault ends after the given number of requests', async () => {
    await control('PUT', 'faults/event-search', { status: 429, times: 2 });
    // The elements are awaited from left to right, so the requests arrive one by one: two use up
    // the fault and the third succeeds.
    expect([(await search()).status, (await search()).status, (await search()).status]).toEqual([
      429, 429, 200,
    ]);
  });

  test('a delayed service responds late', async () => {
    await control('PUT', 'faults/event-search', { delay: 60 });
    const start = Date.now();
    await search();
    // Allows 59, because `Date.now()` counts whole milliseconds and a delay of 60 can therefore
    // measure one less.
    expect(Date.now() - start).toBeGreaterThanOrEqual(59);
  });

  test('a service responds with the given text', async () => {
    await control('PUT', 'faults/event-search', { body: '{"half' });
    const nonsense = await search();
    // A fault with a text but no status responds with 200, so the app can't recognise it by the
    // status.
    expect([nonsense.status, await nonsense.text()]).toEqual([200, '{"half']);
  });

  test('a cut service closes the connection without a response', async () => {
    await control('PUT', 'faults/event-search', { cut: true });
    await expect(search()).rejects.toThrow('fetch failed');
  });

  test('cutting all services closes open connections, and spares the control interface', async () => {
    // Opens the session directly in the world, so that the long poll has a valid cookie without a
    // login.
    const { id } = sandbox.world.syncSessions.open(event, ['some channel']);
    const poll = ask('/tarnel/_changes?feed=longpoll', undefined, { Cookie: `SyncGatewaySession=${id}` });
    // Waits 50 ms so that the poll is already open when the fault is set.
    setTimeout(() => control('PUT', 'faults/all', { cut: true }), 50);
    // The poll fails because setting the fault destroys open connections. The search after it
    // fails because the fault also applies to new requests.
    await expect(poll).rejects.toThrow('fetch failed');
    await expect(search()).rejects.toThrow('fetch failed');
    expect((await control('DELETE', 'faults')).status).toBe(200);
    expect((await search()).status).toBe(200);
  });

  test('a silent fault stops the traffic on open connections, but not on new ones', async () => {
    const connect = async () => {
      const socket = new WebSocket(
        `${sandbox.url.replace('http', 'ws')}/api/graphql`,
        'graphql-transport-ws',
      );
      await once(socket, 'open');
      return socket;
    };
    const ping = (socket: WebSocket) => {
      socket.ping();
      // The server's WebSocket library answers pings by itself, so a pong shows that traffic flows
      // both ways.
      return once(socket, 'pong');
    };
    const before = await connect();
    // Shows that the connection works before the fault, so that the later silence can only come
    // from the fault.
    await ping(before);
    await control('PUT', 'faults/all', { isSilent: true });
    const after = await connect();
    await ping(after);
    // A pong would win the race with an array of event arguments. Only if none arrives within 100
    // ms is the result "silence".
    expect(await Promise.race([ping(before), wait(100, 'silence')])).toBe('silence');
    // `close` would wait for the other side's closing frame, which the silent connection can't
    // deliver. `terminate` doesn't wait.
    for (const socket of [before, after]) socket.terminate();
  });
});

// Covers a path without a route, a known path with the wrong method, a parameter that can't be
// decoded, and a marker colour that contains `">`.
test.each([
  ['GET', '/no/such/path', 404],
  ['GET', '/tarnel/v1/log', 405],
  ['GET', '/pictures/people/%', 400],
  ['GET', '/maps/api/staticmap?size=250x250&markers=color:%22%3E|53.5,9.9', 400],
])('%s %s is rejected', async (method, path, status) => {
  expect((await fetch(`${sandbox.url}${path}`, { method })).status).toBe(status);
});

test('pages on other loopback ports can read responses', async () => {
  const { headers } = await ask('/control', undefined, { Origin: 'http://localhost:8081' });
  // The origin is repeated rather than given as `*`, which browsers don't accept for requests with
  // cookies.
  expect(headers.get('Access-Control-Allow-Origin')).toBe('http://localhost:8081');
});

// Port 4100 differs from the port in use, which is fine, as only the host name counts.
// `localhost.example.com` begins like a permitted name but has to be rejected as a whole.
test.each([
  ['serves simulators, and phones with adb reverse', { Host: 'localhost:4100' }, true],
  ['serves Android emulators', { Host: '10.0.2.2:4100', Origin: 'http://10.0.2.2:4100' }, true],
  ['rejects websites', { Origin: 'https://localhost.example.com' }, false],
  ['rejects frames without an origin', { Origin: 'null' }, false],
  [
    'rejects websites whose host name resolves to this machine',
    { Host: 'localhost.example.com:4100' },
    false,
  ],
])('the sandbox %s', async (_case, headers, isServed) => {
  // Uses `get`, since `fetch` ignores the given `Host` header.
  const [response] = await once(get(`${sandbox.url}/control`, { headers }), 'response');
  // `resume` discards the body, which would otherwise stay unread and hold the connection open.
  expect(response.resume().statusCode).toBe(isServed ? 200 : 403);

  // Upgrades don't pass through the request listener and have their own check, so the same headers
  // are tried again.
  const socket = new WebSocket(`${sandbox.url}/api/graphql`, 'graphql-transport-ws', { headers });
  // `once` rejects if the socket emits an error. `String` turns that error into text, in which the
  // refused status can be found.
  const outcome = await once(socket, 'open').then(() => 'open', String);
  socket.terminate();
  expect(outcome).toMatch(isServed ? 'open' : '403');
});

test.each([
  ['succeeds with the access code', event.id, { accessCode: 'brew' }, 200],
  ['fails without the access code', event.id, {}, 400],
  ['fails if the event requires a login', lockedEvent.id, {}, 403],
  ['fails if the event is over', pastEvent.id, {}, 404],
])('a request for an anonymous sync session %s', async (_case, eventId, form, status) => {
  const path = `/pr50/tarnel/v1/events/${eventId}/sync/anonymous?environment=production`;
  expect((await ask(`${path}&preview=false`, form)).status).toBe(status);
  // A preview needs neither code nor login: the locked event gives 403 without preview and 200
  // with it. An event that is over stays unavailable either way.
  expect((await ask(`${path}&preview=true`, {})).status).toBe(status === 404 ? 404 : 200);
});

// A count of 3 means that all events match, including the one that is over. Only one event has an
// access code, hence the 1.
test.each([
  ['words in titles while users type', 'false', 'cafe soc', 3, false],
  ['no words in descriptions while users type', 'false', 'talks', 0, false],
  ['words in descriptions in a full search', 'true', 'TALKS coffee', 3, false],
  ['an event by its access code', 'true', 'brew', 1, true],
])('the event search finds %s', async (_case, isFullSearch, searchTerm, count, isExactMatch) => {
  // `time` is the name of the query parameter. The same instant keeps the events as the start of
  // the range and excludes them as its end.
  const find = async (time: string) => {
    const query = `environment=production&isFullSearch=${isFullSearch}&${time}=2029-01-01T00:00:00.000Z`;
    return (await ask(`/pr50/tarnel/v1/events/search?${query}`, { searchTerm, limit: 100 })).json();
  };
  const { eventSearchResults, ...flags } = await find('fromDate');
  expect(eventSearchResults).toHaveLength(count);
  expect(flags).toMatchObject({ isExactMatch });
  expect((await find('toDate')).eventSearchResults).toEqual([]);
});

test('attendees check in with the code that is shown in the room, and only once', async () => {
  const { bearerToken } = sandbox.world.logins.start(event, ada);
  // Returns the first error code of the response or, if there is none, the HTTP status. The
  // upper-case `BEARER` checks that the scheme's case is ignored.
  const checkIn = async (accessCode: string) => {
    const path = `/pr50/tarnel/v1/events/${event.id}/session/opening/checkin?environment=production`;
    const response = await ask(path, { accessCode }, { Authorization: `BEARER ${bearerToken}` });
    return (await response.json()).errors?.[0].code ?? response.status;
  };
  const [{ sessions }] = await (await control('GET', 'check-in/codes')).json();
  const { code } = sessions.find(({ id }: { id: string }) => id === 'opening');

  // The order matters: a wrong code is refused, the right one works, and its repetition fails with
  // a different error than the wrong code.
  expect([await checkIn('none'), await checkIn(code), await checkIn(code)]).toEqual([1016, 200, 1015]);
  expect(sandbox.world.documents.find('production', 'AttendeeSchedule', 'opening/ada')).toMatchObject({
    participant: true,
    channels: ['production::attendee::ada'],
  });
});

test("an uploaded photo can be loaded again, even if the header omits the form's boundary", async () => {
  // Copies the attendee, because the upload changes `profilePicture` on the object in the login,
  // and `ada` is shared with other tests.
  const { attendee, bearerToken } = sandbox.world.logins.start(event, { ...ada });
  // Includes bytes that aren't valid UTF-8, so the comparison at the end fails if the upload is
  // ever handled as text.
  const photo = Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x00, 0xff]);
  const form = new FormData();
  form.append('file', new Blob([photo], { type: 'image/png' }), 'file:///photo.png');
  // `Response` encodes the form with a boundary that only the body contains here, since the header
  // below is written by hand.
  const body = Buffer.from(await new Response(form).arrayBuffer());
  const upload = await fetch(`${sandbox.url}/pr50/tarnel/v2/events/${event.id}/attendee-profile/image`, {
    method: 'POST',
    headers: { Authorization: `bearer ${bearerToken}`, 'Content-Type': 'multipart/form-data' },
    body,
  });
  expect(upload.status).toBe(200);
  const served = await fetch(`${attendee.profilePicture}?d=256`);
  expect(served.headers.get('Content-Type')).toBe('image/png');
  expect(Buffer.from(await served.arrayBuffer())).toEqual(photo);
});

test('pictures have the requested width', async () => {
  const response = await ask('/pictures/people/ada-moreno.png?d=256');
  const picture = Buffer.from(await response.arrayBuffer());
  expect(response.headers.get('Content-Type')).toBe('image/png');
  // A PNG stores its width as a big-endian number at byte 16, after the signature (8 bytes) and
  // the first chunk's length and type (4 each).
  expect(picture.readUInt32BE(16)).toBe(256);
});
