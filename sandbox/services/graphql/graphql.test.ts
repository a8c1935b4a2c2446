/*
 * Runs a whole sandbox for the tests and talks to its GraphQL endpoint as a website would: `ask`
 * posts queries and mutations, and `watch` holds a WebSocket subscription. `logIn` starts a login
 * directly in the sandbox's world, so the tests need no sign-in and can also alter the login. The
 * expectations rest on the demo attendees, sessions and connections that the sandbox starts with.
 */
import { createClient } from 'graphql-ws';
import { WebSocket } from 'ws';
import { fernlightId } from '../../events/fernlight/forum';
import { type Sandbox, startSandbox } from '../../server';

/**
 * Replaced before each test, so that changes made by one test, such as a hidden profile, don't
 * reach the next.
 */
let sandbox: Sandbox;
beforeEach(async () => {
  sandbox = await startSandbox();
});
afterEach(() => sandbox.stop());

function logIn(name: string) {
  const event = sandbox.world.events[0];
  // Demo attendees are picked by the part of their email address before the @.
  const attendee = event?.attendees.find(({ email }) => email.startsWith(`${name}@`));
  if (!event || !attendee) throw new Error(`${name} doesn't attend the event`);
  const login = sandbox.world.logins.start(event, attendee);
  const headers = { Authorization: `bearer ${login.bearerToken}` };
  return { event, attendee, login, headers, ask: createAsk(headers) };
}

/**
 * Without headers, the requests are anonymous. The sandbox's URL is read when a request is sent,
 * not when the function is created.
 */
function createAsk(headers: Record<string, string> = {}) {
  return async (query: string, variables: object = {}) => {
    const body = JSON.stringify({ query, variables });
    const response = await fetch(`${sandbox.url}/api/graphql`, { method: 'POST', headers, body });
    return response.json();
  };
}

/** Starts a subscription. Returns a function that reads its next message. */
async function watch(
  headers: Record<string, string>,
  query: string,
  variables: Record<string, unknown>,
  skipsFirst = false,
) {
  // Replacing the first "http" turns http into ws, and would turn https into wss.
  const url = `${sandbox.url.replace('http', 'ws')}/api/graphql`;
  // The token travels in the connection parameters, where the service looks for `Authorization`.
  // The client pings every 50 ms, which brings about the pong awaited below; without `keepAlive`
  // that wait would not end.
  const client = createClient({ url, webSocketImpl: WebSocket, connectionParams: headers, keepAlive: 50 });
  const messages = client.iterate({ query, variables });
  // Reading starts before the caller triggers any change, so the message can't be missed.
  const next = skipsFirst ? messages.next().then(() => messages.next()) : messages.next();
  // The service handles messages in order, so the subscription is active once the service responds to a ping.
  await new Promise((resolve) => client.on('pong', resolve));
  // Closes the connection after one message. Calling the function again would return the same
  // message, as `next` is a single promise.
  return async () => {
    const { value } = await next;
    await client.dispose();
    return value;
  };
}

/**
 * The `contactId` that this returns is what an invitation needs; the attendee's own id is not used
 * for that.
 */
const CONTACT = 'query ($id: ID!) { getAttendee(attendeeId: $id) { contactId connectionStatus } }';
const INVITATIONS =
  '{ searchAttendeeConnections(criteria: { status: PENDING, limit: 20 }) { data { attendeeId contactId } } }';

test('attendees are connected after one has invited the other, who accepts', async () => {
  const lars = logIn('lars');
  const nora = logIn('nora');
  const { data: before } = await lars.ask(CONTACT, { id: nora.attendee.id });
  const readCount = await watch(
    nora.headers,
    'subscription ($eventId: ID!, $attendeeId: ID!) { attendeeConnectionsStatusChanged(eventId: $eventId, attendeeId: $attendeeId) { pendingConnectionsCount } }',
    { eventId: nora.event.id, attendeeId: nora.attendee.id },
    // Skips the first message, which contains the current count.
    true,
  );

  await lars.ask(
    'mutation ($contactId: ID!) { requestAttendeeConnection(contactId: $contactId) { success } }',
    {
      contactId: before.getAttendee.contactId,
    },
  );

  // One new invitation brings the count to 3, because the demo data already holds pending ones for
  // nora.
  expect(await readCount()).toEqual({
    data: { attendeeConnectionsStatusChanged: { pendingConnectionsCount: 3 } },
  });
  const { data: invitations } = await nora.ask(INVITATIONS);
  // The newest invitation is expected at the end of the list; the next assertion makes sure that
  // it is the one from lars.
  const invitation = invitations.searchAttendeeConnections.data.at(-1);
  expect(invitation.attendeeId).toBe(lars.attendee.id);

  // Nora accepts with the contact id from her own list, not with the one that lars used to invite
  // her.
  await nora.ask(
    'mutation ($contactId: ID!) { acceptAttendeeConnection(contactId: $contactId) { success } }',
    {
      contactId: invitation.contactId,
    },
  );
  const { data: after } = await lars.ask(CONTACT, { id: nora.attendee.id });
  expect([before.getAttendee.connectionStatus, after.getAttendee.connectionStatus]).toEqual([
    'NOT_CONNECTED',
    'CONNECTED',
  ]);
});

test('requests without a valid token return no data, but an error that says why', async () => {
  const { login, ask } = logIn('nora');
  // The sandbox runs in this process and checks this same object, so moving its end to the present
  // expires the token.
  login.tokenEnds = Date.now();
  const refusal = {
    data: { me: null },
    errors: [
      { message: 'Not authorized', extensions: { code: 'UNAUTHENTICATED' }, errorInfo: { code: '401' } },
    ],
  };
  expect(await ask('{ me { id } }')).toMatchObject(refusal);
  // A request without any token must be refused in the same way as one whose token has expired.
  expect(await createAsk()('{ me { id } }')).toMatchObject(refusal);
});

test('attendees who hide their profile disappear from the directory, but still see the profile themselves', async () => {
  const finn = logIn('finn');
  const nora = logIn('nora');
  const search = () => nora.ask('{ searchAttendees(criteria: { term: "rasmusen" }) { data { firstName } } }');
  // Proves that the search finds finn at first; otherwise the empty result further down would mean
  // nothing.
  expect((await search()).data.searchAttendees.data).toEqual([{ firstName: 'Finn' }]);

  await finn.ask(
    'mutation ($profile: ProfileSecuredUpdateInput!) { updateProfileSecured(profile: $profile) { id } }',
    {
      profile: { visibility: 'Private', address: { countryCode: 'DE', regionCode: 'BY', city: 'Weidenau' } },
    },
  );

  expect((await search()).data.searchAttendees.data).toEqual([]);
  // Hiding also applies to a direct lookup by id, not just to the search.
  expect((await nora.ask(CONTACT, { id: finn.attendee.id })).data.getAttendee).toBeNull();
  // The address was saved as the codes DE and BY, and is read back as names in the requested
  // language.
  const { data } = await finn.ask('{ me { visibility address(locale: "de-DE") { country region city } } }');
  expect(data.me).toEqual({
    visibility: 'Private',
    address: { country: 'Deutschland', region: 'Bayern', city: 'Weidenau' },
  });
});

test('later pages of a filtered search are filtered, too', async () => {
  const { ask, event } = logIn('nora');
  const questionId = event.profileQuestions?.[1]?.id;
  const read = async (criteria: object) => {
    const { data } = await ask(
      'query ($criteria: AttendeeSearchCriteria) { searchAttendees(criteria: $criteria) { pagination { totalCount nextToken } data { id } } }',
      { criteria },
    );
    return data.searchAttendees;
  };
  const filter = { regQuestions: [{ questionId, values: ['Tools'] }] };
  const everybody = await read({ filter, pageCriteria: { limit: 100 } });
  const first = await read({ filter, pageCriteria: { limit: 5 } });
  // Sends the token without the filter, so the token itself has to lead back to the same filtered
  // search.
  const second = await read({ pageCriteria: { limit: 100, token: first.pagination.nextToken } });

  // With five matches or fewer, the first page would hold them all and the second page would prove
  // nothing.
  expect(everybody.data.length).toBeGreaterThan(5);
  expect([...first.data, ...second.data]).toEqual(everybody.data);
  // The total counts all matches, not those on the page: with 8 matches, the pages hold 5 and 3,
  // and both report 8. A null token marks the last page.
  expect(second.pagination).toEqual({ totalCount: everybody.data.length, nextToken: null });
});

test('only attendees who have booked a session can watch its stream', async () => {
  const { ask } = logIn('nora');
  // Signatures are requested by session key; `fernlightId` turns the key into the id that the
  // service knows.
  const sign = (key: string) =>
    ask('mutation ($id: ID!) { generateWebcastSignatureV2(sessionId: $id) { signature } }', {
      id: fernlightId('session', key),
    });
  expect((await sign('busNetwork')).data.generateWebcastSignatureV2.signature).toEqual(expect.any(String));
  expect(await sign('honestDashboard')).toMatchObject({ errors: [{ errorInfo: { code: '403' } }] });
});

test("subscribers are notified when a session's stream changes its state", async () => {
  const { headers } = logIn('nora');
  const sessionId = fernlightId('session', 'townHallLive');
  const readStatus = await watch(
    headers,
    'subscription ($sessionId: ID) { onUpdateWebcastLiveStatus(sessionId: $sessionId) { sessionId streamStatus } }',
    { sessionId },
  );
  // The other session changes first. If the subscription ignored its `sessionId`, that message
  // would arrive first and fail the test, since `watch` reads just one.
  for (const id of [fernlightId('session', 'opening'), sessionId]) {
    await fetch(`${sandbox.url}/control/graphql/stream`, {
      method: 'POST',
      body: JSON.stringify({ sessionId: id, streamStatus: 'Finished' }),
    });
  }
  expect(await readStatus()).toEqual({
    data: { onUpdateWebcastLiveStatus: { sessionId, streamStatus: 'Finished' } },
  });
});
