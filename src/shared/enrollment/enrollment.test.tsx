/*
 * Drives the hook that adds and removes sessions through a rendered screen, then checks the
 * messages, the navigation calls and the resulting schedule. One event, whose rules provoke
 * several refusals, feeds a sandbox service and a simulated phone that the tests share. A test
 * first calls `open`, because rendering is what sets `addOrRemove`, and then presses sessions with
 * `toggle`. `interceptSwaps` counts or replaces the change requests on their way to the service,
 * and `expectSchedule` compares the stored results on both sides.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AuthManager } from '@/account/authManager';
import { GET_SESSIONS_BY_IDS } from '@/graphql/operations/sessions';
import { NavigationActions } from '@/navigation/navigationActions';
import { setUpPhone } from '@/testing/setUpPhone';
import { attendeeChannel } from '../../../sandbox/documents';
import { ada, createTestEvent, testSession } from '../../../sandbox/testEvent';
import { getLoginCallbacksForId } from '../links/loginCallbackRegistry';
import type { EnrollmentAction } from './enrollment';
import { useAddOrRemoveSessionForCurrentUser } from './useAddOrRemoveSessionForCurrentUser';

/**
 * `hour` goes into the timestamp without padding, so it needs two digits: 10 gives 10:00 to 10:50.
 * `changes` comes last and overrides the defaults.
 */
const session = (id: string, hour: number, changes = {}) => ({
  ...testSession(id),
  startTime: `2030-05-01T${hour}:00:00.000Z`,
  endTime: `2030-05-01T${hour}:50:00.000Z`,
  displayOnAgenda: true,
  isOpenForPlexa: true,
  associatedRegistrationTypes: [],
  ...changes,
});

/**
 * "cupping" is in two groups, so it excludes both "brewing" and "roasting". With a count of 1 to
 * 2, the last session can't be removed and a third can't be added.
 */
const event = createTestEvent({
  enrollmentRules: {
    groups: [
      { sessionIds: ['walk', 'ride'], isRequired: true },
      { sessionIds: ['tour'], isClosed: true },
      { sessionIds: ['cupping', 'brewing'] },
      { sessionIds: ['cupping', 'roasting'] },
    ],
    count: { min: 1, max: 2 },
  },
});
// "tasting", "roasting" and "cupping" share the 10:00 slot in order to overlap. The other sessions
// have an hour of their own, so only the rules can exclude them. "tasting" has a single seat.
event.documents = [
  ...event.documents.filter(({ type }) => type !== 'Session'),
  session('tasting', 10),
  session('roasting', 10),
  session('cupping', 10),
  session('walk', 11),
  session('ride', 12),
  session('tour', 13),
  session('brewing', 14),
  session('dinner', 15, { hasFees: true }),
  session('keynote', 16, { isIncluded: true }),
  { type: 'SessionCapacity', id: 'tasting', totalCapacity: 1, remainingRegistrationsCount: 1 },
];
const phone = setUpPhone(event, ada);

const ADDED = 'Session added to your schedule';
const REMOVED = 'Session removed from your schedule';

/**
 * Set again on each render of `Screen`, so that `toggle` calls the action of the latest render.
 */
let addOrRemove: EnrollmentAction;

/**
 * Returns the snack bar as its only content, which lets the tests find its messages on the screen.
 */
function Screen(options: { isLoggedIn: boolean }) {
  const { addOrRemoveSessionForCurrentUser, snackBar } = useAddOrRemoveSessionForCurrentUser(options);
  addOrRemove = addOrRemoveSessionForCurrentUser;
  return snackBar;
}

const open = (isLoggedIn = true) => phone.renderScreen(() => <Screen isLoggedIn={isLoggedIn} />);

/**
 * Gets the summary through the phone's own query, as the action expects one. An unknown id throws
 * here instead of failing later in a less obvious way.
 */
async function read(id: string) {
  const answer = await phone.execute(GET_SESSIONS_BY_IDS, {
    eventId: event.id,
    sessionIds: [id],
    locale: 'en-US',
  });
  const [found] = answer.event?.sessions ?? [];
  if (!found) throw new Error(`There is no session ${id}`);
  return found;
}

/**
 * Presses the sessions one after another and reads each summary just before its press, so that it
 * reflects the earlier presses. An id that is given twice is therefore added first, and its second
 * press asks for a removal.
 */
async function toggle(...ids: string[]) {
  for (const id of ids) {
    const summary = await read(id);
    await act(() => addOrRemove(summary));
  }
}

/** Expects these sessions in the schedule, both on the phone and in the service. */
async function expectSchedule(...ids: string[]) {
  // Leaves out "opening", which the tests don't choose, and sorts the rest. Expected ids must
  // therefore be passed in alphabetical order.
  const chosen = (entries: { sessionId?: unknown }[]) =>
    entries
      .map(({ sessionId }) => sessionId)
      .filter((id) => id !== 'opening')
      .sort();
  const booked = phone.sandbox.world.documents.list('AttendeeSchedule', [attendeeChannel(event, ada.id)]);
  expect(chosen(booked.map(({ sessionId }) => ({ sessionId })))).toEqual(ids);
  expect(chosen(await phone.context.eventDatabase.getDocuments('AttendeeSchedule'))).toEqual(ids);
}

const seats = () => phone.sandbox.world.documents.find('production', 'SessionCapacity', 'tasting');

/** Lets a test respond to `sessionSwap` requests in place of the network. */
function interceptSwaps(answer: (send: () => Promise<Response>) => Promise<Response>) {
  // Keeps the current `fetch` before it is replaced. Otherwise, `send` would call the mock again
  // without end.
  const { fetch } = globalThis;
  const swaps = jest.fn(answer);
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (request, options) => {
    const send = () => fetch(request, options);
    // Reads a clone, because a body can be read only once and `send` still needs the original
    // request.
    const body = request instanceof Request ? await request.clone().text() : '';
    return body.includes('sessionSwap') ? swaps(send) : send();
  });
  return swaps;
}

// Puts back the real `fetch` and navigation methods, which would otherwise stay mocked in the next
// test.
afterEach(() => jest.restoreAllMocks());

test('a double press takes one seat, and a removal gives it back', async () => {
  await open();
  const swaps = interceptSwaps((send) => send());
  // With "brewing" in the schedule, "tasting" can be removed later without falling below the
  // minimum of 1.
  await toggle('brewing');
  const tasting = await read('tasting');
  // Both presses get the same summary, and the second starts before the first has finished.
  await act(() => Promise.all([addOrRemove(tasting), addOrRemove(tasting)]));
  expect(screen.getByText(ADDED)).toBeOnTheScreen();
  // One request is for "brewing" and one for "tasting", so the second press has sent none.
  expect(swaps).toHaveBeenCalledTimes(2);
  expect(seats()).toMatchObject({ remainingRegistrationsCount: 0 });
  await expectSchedule('brewing', 'tasting');

  await phone.context.eventDatabase.updateDocument('SessionCapacity', 'tasting', {
    remainingRegistrationsCount: 0,
  });
  await toggle('tasting');
  const remove = await screen.findByText('Remove');
  // Nothing may change while the alert still waits for an answer.
  await expectSchedule('brewing', 'tasting');
  fireEvent.press(remove);
  expect(await screen.findByText(REMOVED)).toBeOnTheScreen();
  expect(seats()).toMatchObject({ remainingRegistrationsCount: 1 });
  await expectSchedule('brewing');
});

// Each row holds the sessions already in the schedule, the pressed session and the expected
// message. "brewing" and "walk" reach the maximum of 2, so "tasting" would be the third. Removing
// "brewing" alone would leave 0, below the minimum of 1.
test.each([
  [[], 'dinner', 'Session has a fee'],
  [[], 'keynote', 'Something went wrong'],
  [[], 'tour', /Session is closed for registration/],
  [['brewing', 'walk'], 'tasting', /can't attend more than 2 sessions/],
  [['brewing'], 'brewing', /puts you below 1/],
])('with %j in the schedule, a press on %s is refused', async (held, id, message) => {
  await open();
  await toggle(...held, id);
  expect(await screen.findByText(message)).toBeOnTheScreen();
  await expectSchedule(...held);
});

test('a press is refused if the last seat has been taken since the last replication', async () => {
  await open();
  const capacity = { type: 'SessionCapacity', id: 'tasting', remainingRegistrationsCount: 0 };
  // Saves the capacity only in the sandbox service. The test doesn't write it to the phone's
  // database.
  phone.sandbox.world.documents.save(event, capacity);
  await toggle('tasting');
  expect(await screen.findByText(/This session is full/)).toBeOnTheScreen();
  await expectSchedule();
});

// "roasting" overlaps with "tasting", which leads to the conflict screen. The second press on
// "walk" would empty a required group, which leads to a choice within that group.
test.each([
  ['tasting', 'roasting', 'View Schedule', 'openSessionConflict', ['roasting', ['tasting']]],
  ['walk', 'walk', 'Switch sessions', 'openSessionGroupSelectSession', ['walk', ['walk', 'ride']]],
] as const)(
  'with %s in the schedule, a press on %s offers "%s"',
  async (held, id, option, screenOpener, parameters) => {
    const opening = jest.spyOn(NavigationActions, screenOpener).mockImplementation();
    await open();
    await toggle(held, id);
    fireEvent.press(await screen.findByText(option));
    // The handler runs on a timer after the alert has been answered, so the call has to be
    // awaited.
    await waitFor(() => expect(opening).toHaveBeenCalledWith(event.id, ...parameters));
  },
);

test('switching to another session of the same group takes one request', async () => {
  await open();
  await toggle('walk', 'ride');
  // Installed after the refused press on "ride", so only the request of the switch counts. It must
  // add "ride" and cancel "walk" together, as the group requires exactly one of them.
  const swaps = interceptSwaps((send) => send());
  fireEvent.press(await screen.findByText('Switch sessions'));
  expect(await screen.findByText(ADDED)).toBeOnTheScreen();
  expect(swaps).toHaveBeenCalledTimes(1);
  await expectSchedule('ride');
});

test('a session that excludes two others can replace both', async () => {
  const openConflict = jest.spyOn(NavigationActions, 'openSessionConflict').mockImplementation();
  // Waits until the previous alert has gone, because two alerts in a row can both offer "Switch
  // sessions" and the press could hit the old one.
  const pressInNextAlert = async (option: string) => {
    await waitFor(() => expect(screen.queryByText('Keep')).toBeNull());
    fireEvent.press(await screen.findByText(option));
  };
  await open();
  await toggle('brewing', 'tasting', 'cupping');
  fireEvent.press(await screen.findByText('Switch sessions'));
  await pressInNextAlert('View Schedule');
  // The group rule comes up first, then the overlap with "tasting". The list also has "brewing",
  // which the attendee has already agreed to give up.
  await waitFor(() => expect(openConflict).toHaveBeenCalledWith(event.id, 'cupping', ['tasting', 'brewing']));

  // Swaps "tasting" for "roasting", so "cupping" now breaks both of its group rules. Each alert
  // adds one session to cancel, and the last request replaces both.
  await toggle('tasting', 'roasting', 'cupping');
  fireEvent.press(await screen.findByText('Switch sessions'));
  await pressInNextAlert('Switch sessions');
  expect(await screen.findByText(ADDED)).toBeOnTheScreen();
  await expectSchedule('cupping');
});

test('an expired token is refreshed without a new login', async () => {
  await open();
  await toggle('walk');
  phone.sandbox.world.logins.expireTokens(ada.id);
  await toggle('tasting');
  await expectSchedule('tasting', 'walk');
});

/**
 * Has the shape that `classifyFailure` reads. The refusal is in the body, since a `Response`
 * without options has the status 200.
 */
const REFUSAL = JSON.stringify({ errors: [{ message: 'No', errorInfo: { code: '401' } }] });

test('the login opens if the service refuses the refreshed token as well', async () => {
  const openLogin = jest.spyOn(NavigationActions, 'openLogin').mockImplementation();
  await open();
  // Creates a response for each request, as the body of a shared one could be read only once.
  const swaps = interceptSwaps(async () => new Response(REFUSAL));
  await toggle('tasting');
  expect(swaps).toHaveBeenCalledTimes(2);
  expect(openLogin).toHaveBeenCalledTimes(1);
});

test("a request that is refused after a logout is not repeated, and doesn't open the login", async () => {
  const openLogin = jest.spyOn(NavigationActions, 'openLogin').mockImplementation();
  await open();
  // Logs out while the request is under way, so `swapSessions` finds the logout before it would
  // refresh the token.
  const swaps = interceptSwaps(async () => {
    await AuthManager.getInstance().endLogin(event.id, event.environment, async () => undefined);
    return new Response(REFUSAL);
  });
  await toggle('tasting');
  expect(swaps).toHaveBeenCalledTimes(1);
  expect(openLogin).not.toHaveBeenCalled();
});

test('the session that an anonymous user has pressed is added after the login', async () => {
  const openLogin = jest.spyOn(NavigationActions, 'openLogin').mockImplementation();
  await open(false);
  await toggle('tasting');
  await expectSchedule();
  // Stands in for a successful login by calling the callback registered under the id that
  // `openLogin` received.
  getLoginCallbacksForId(openLogin.mock.calls[0]?.[2]?.loginSessionId ?? 0).onLoginSuccess?.();
  expect(await screen.findByText(ADDED)).toBeOnTheScreen();
  await expectSchedule('tasting');
});

// The phone sees the same network error in both rows. Only in the second has the service stored
// the change, which the follow-up query reveals. That query doesn't contain "sessionSwap", so it
// isn't intercepted.
test.each([
  ['request', false, 'Well, this is unexpected', []],
  ['answer', true, ADDED, ['tasting']],
])(
  'when the %s is lost, the phone shows what the service has stored',
  async (_, arrives, message, schedule) => {
    await open();
    interceptSwaps(async (send) => {
      if (arrives) await send();
      throw new TypeError('Network request failed');
    });
    await toggle('tasting');
    expect(await screen.findByText(message)).toBeOnTheScreen();
    await expectSchedule(...schedule);
  },
);
