/*
 * Tests the web view screens against the sandbox, with the native web view replaced by a mock that
 * only records its props. The tests play the part of the page: they call the recorded callbacks
 * for responses, loads, errors and messages, then check the screen and the stored appointment.
 * `submit` obtains a realistic message from the sandbox's page, and `post` delivers it to the app.
 * A page has to be started or opened before either of them works, because both use the recorded
 * props.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { AuthManager } from '@/account/authManager';
import { GET_ANNOUNCEMENTS_WITH_READ_FILTER } from '@/graphql/operations/userAnnouncements';
import { NavigationActions } from '@/navigation/navigationActions';
import type { WebViewProps } from '@/platform/content/WebViewProps';
import { createAnnouncements } from '@/replication/announcements/ingestMessages';
import { setUpAppointments, testAppointment } from '@/testing/setUpAppointments';
import { channelOf } from '../../../../sandbox/services/announcements/channels';
import { appointmentTestIds } from '../testIds';
import { AddToCalendarWebViewScreen } from './AddToCalendarWebViewScreen';
import { AppointmentWebViewScreen } from './AppointmentWebViewScreen';

/**
 * Replaced at each render of the mock. Tests read it at the moment of the call, so they reach the
 * callbacks of the latest render.
 */
let webView: WebViewProps;
jest.mock('@/platform/content/WebView', () => ({
  WebView: (props: WebViewProps) => {
    webView = props;
    return null;
  },
}));

/**
 * The year 2999 keeps the appointment in the future whenever the tests run.
 */
const { event, phone, readAppointment } = setUpAppointments([
  testAppointment('tea', '2999-05-01T09:00Z', '2999-05-01T10:00Z'),
]);

const VIEW = { operation: 'view', appointmentId: 'tea' };
const PAGES = 'https://pages.example';

const show = (params: object) =>
  phone.renderScreen(AppointmentWebViewScreen, { route: 'AppointmentWebView', params });

/**
 * The test renderer computes no layout, so the event supplies a width by hand. Only the response
 * is reported here, which leaves the page in its loading state; `openPage` completes it with
 * `onLoad`.
 */
async function startPage(params: object) {
  await show(params);
  fireEvent(await screen.findByLabelText(/Loading/), 'layout', { nativeEvent: { layout: { width: 390 } } });
  act(() => webView.onResponse({ url: `${PAGES}/first` }));
}

async function openPage(params: object) {
  await startPage(params);
  act(() => webView.onLoad({ url: `${PAGES}/first` }));
}

/**
 * The default URL has another path than the loaded page but the same origin, so tests also cover
 * messages from a later page. The asynchronous `act` lets promises that the handler starts settle
 * before the test continues.
 */
const post = (message: object, url = `${PAGES}/next`) =>
  act(async () => webView.onMessage?.({ data: JSON.stringify(message), url }));

/** Submits a form of the sandbox's page, and returns the message that the page would post. */
async function submit(form: Record<string, string>) {
  // `fetch` follows the redirect, so `page.url` is the address of the form itself, and the fields
  // are sent to it as a query. The message is then cut out of the returned page's script. If there
  // is none, `JSON.parse('')` throws and the test fails here.
  const page = await fetch(webView.uri, { headers: webView.headers });
  const next = await fetch(`${page.url}?${new URLSearchParams(form)}`);
  return JSON.parse(/const message = (.*);/.exec(await next.text())?.[1] ?? '');
}

afterEach(() => jest.restoreAllMocks());

test("parameters can't change the URL that receives the login", async () => {
  // The id contains characters that would end a path segment or start a query. Encoded as
  // `..%2Fx%3Fy`, it remains a single segment, and `a&b=c` remains a single value.
  await openPage({ ...VIEW, appointmentId: '../x?y', appointmentType: 'TIME-BLOCK', errorResx: 'a&b=c' });
  expect(webView.uri.split('/tarnel/v1')[1]).toBe(
    `/events/${event.id}/appointments/..%2Fx%3Fy/redirect?environment=production&tz=Asia%2FKolkata&appointmentType=time-block&error=a%26b%3Dc&locale=en-US`,
  );
});

test.each([
  [
    'CREATE_APPT',
    { appointmentType: 'APPOINTMENT', attendeeAppointmentStatus: 'pending', locationName: 'Yard' },
  ],
  ['CREATE_TIME_BLOCK', { appointmentType: 'TIME-BLOCK', attendeeAppointmentStatus: 'confirmed' }],
])('the result of %s is saved on the phone', async (operation, fields) => {
  await openPage({ operation: 'create' });
  // These are local times in Asia/Kolkata, which is 5:30 ahead of UTC. So 00:15 on 2 May is stored
  // as 18:45 on 1 May.
  const times = { start: '2999-05-02T00:15', end: '2999-05-02T00:45' };
  const message = await submit({ operation, name: 'Walk', guest: 'ben', locationName: 'Yard', ...times });
  await post(message);
  await screen.findByText(/successfully created/);
  expect(await readAppointment(message.data.id)).toMatchObject({
    ...fields,
    name: 'Walk',
    startTime: '2999-05-01T18:45:00.000Z',
    isRequester: true,
  });
});

test('only the platform’s pages can report changes, and only completed ones', async () => {
  await openPage(VIEW);
  const decline = { operation: 'DECLINE_APPT', data: { id: 'tea' } };
  // Loading a page from elsewhere must not add its origin to those whose messages are accepted.
  act(() => webView.onLoad({ url: 'https://other.example/' }));
  // The second and third URL begin with the platform's origin but lead to another host: one
  // continues the host name, the other turns the origin into user information before the `@`. A
  // mere comparison of prefixes would accept both.
  for (const url of [
    'https://other.example/',
    `${PAGES}.other.example/`,
    `${PAGES}@other.example/`,
    'null',
  ]) {
    await post(decline, url);
  }
  // These two come from the right origin, so they are rejected for their content: one reports an
  // error, and the other's id contains a slash.
  await post({ ...decline, error: 'No' });
  await post({ ...decline, data: { id: 'tea/ben' } });
  expect(screen.queryByText('Success!')).toBeNull();
  expect(await readAppointment('tea')).toBeTruthy();

  // The same message without these defects succeeds, which shows that nothing else blocked the
  // earlier ones.
  await post(decline);
  await screen.findByText('Appointment declined.');
  expect(await readAppointment('tea')).toBeFalsy();
});

test('an appointment can be declined while its page is still loading', async () => {
  // At this point only the response has told the app which origin the page has.
  await startPage(VIEW);
  const decline = { operation: 'DECLINE_APPT', data: { id: 'tea' } };
  await post(decline, 'https://other.example/');
  expect(await readAppointment('tea')).toBeTruthy();
  await post(decline);
  await screen.findByText('Appointment declined.');
});

test('answering an invitation marks its announcement as read', async () => {
  const metadata = { entity: { entityId: 'tea', action: 'INVITE', canAccept: true } };
  const invitation = { notificationId: 'invitation', timeToken: '17000000000000000', metadata };
  await createAnnouncements({ client: phone.client, ...phone.context, attendeeId: 'ada' }, [
    { ...invitation, channelName: channelOf(event, 'ada', '-appt') },
  ]);
  const countUnread = async () => {
    const unread = { eventId: event.id, filters: { isRead: false } };
    return (await phone.execute(GET_ANNOUNCEMENTS_WITH_READ_FILTER, unread)).event?.user?.announcements
      ?.length;
  };
  // Confirms that the invitation was stored as unread. Otherwise a final count of 0 would prove
  // nothing.
  expect(await countUnread()).toBe(1);
  await openPage(VIEW);
  await post(await submit({ operation: 'ACCEPT_APPT' }));
  // Polls the count, which need not have changed yet when `post` returns.
  await waitFor(async () => expect(await countUnread()).toBe(0));
});

test('a change of the platform is reported as successful, even if saving it on the phone fails', async () => {
  await openPage(VIEW);
  // Mocked only after the page has opened, so that nothing but the saving of the answer fails.
  jest.spyOn(phone.context.eventDatabase, 'updateDocument').mockRejectedValue(new Error('The disk is full'));
  await post(await submit({ operation: 'ACCEPT_APPT' }));
  await screen.findByText('Appointment accepted.');
});

test('after a push message has opened the page, its last button leads to the event guide', async () => {
  // The mocked return value keeps the real navigation from running.
  const goHome = jest.spyOn(NavigationActions, 'replaceWithHomeScreen').mockReturnValue();
  await openPage({ ...VIEW, backToHome: true });
  await post(await submit({ operation: 'ACCEPT_APPT' }));
  fireEvent.press(await screen.findByTestId(appointmentTestIds.CONTINUE));
  expect(goHome).toHaveBeenCalledWith(event.environment, event.id);
});

test('meetings open outside the app, and an unknown meeting shows an error', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openPage(VIEW);
  const join = (path: string) =>
    post({ operation: 'JOIN_MEETING', data: { detailsLink: `${phone.sandbox.url}/${path}` } });
  // Three kinds of meeting follow. The first opens at its own URL, the second has an unknown
  // solution and opens nothing, and the third opens through a redirect with a one-time code. Hence
  // three joins lead to just two calls of `openURL`.
  await join('appointment-meetings/QVX');
  await join('appointment-meetings/OTHER');
  await join('appointment-meetings/AWS_CHIME');
  expect(openURL.mock.calls).toEqual([
    [expect.stringContaining('/websites/meetings/')],
    [
      expect.stringMatching(
        /\/appointment-meetings\/[\w-]{36}\/redirect\?environment=production&oneTimeUseCode=\w/,
      ),
    ],
  ]);
  await join('nothing');
  await screen.findByText('Well that was unexpected');
});

test('the file for the iPhone’s calendar opens outside the app', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const params = { name: 'Tea', url: `${PAGES}/calendars` };
  await phone.renderScreen(AddToCalendarWebViewScreen, { route: 'AddToCalendarWebView', params });
  fireEvent(await screen.findByLabelText(/Loading/), 'layout', { nativeEvent: { layout: { width: 390 } } });
  webView.onFile?.(`${PAGES}/tea.ics`);
  expect(openURL).toHaveBeenCalledWith(`${PAGES}/tea.ics`);
});

test('a page that failed to load can be loaded again', async () => {
  await openPage(VIEW);
  act(() => webView.onHttpError({ statusCode: 503, description: 'Busy' }));
  // Pressing the button remounts the page under a new key, so the loading indicator appears again.
  fireEvent.press(screen.getByTestId(`${appointmentTestIds.PAGE_ERROR}-action-button`));
  await waitFor(() => expect(screen.getByLabelText(/Loading/)).toBeOnTheScreen());
});

test('users who have been logged out are asked to log in, instead of seeing the page', async () => {
  // The token has to be gone before rendering, because the screen picks its content by the headers
  // that it loads.
  await AuthManager.getInstance().deleteAccessToken(event.id, event.environment);
  await show(VIEW);
  await screen.findByText('Log in');
});
