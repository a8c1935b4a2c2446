import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { navigationRef } from '@/navigation/navigationRef';
import * as accessibility from '@/platform/device/accessibility';
import { setUpPhone } from '@/testing/setUpPhone';
import '@/testing/webSocket';
import { checkInCode } from '../../../sandbox/services/checkIn';
import { ada, createTestEvent, testSession } from '../../../sandbox/testEvent';
import { SessionDetailScreen } from './SessionDetailScreen';
import { checkInTestIds, sessionTestIds } from './testIds';

const event = createTestEvent({ sessionQA: [{ sessionId: 'opening' }] });
event.documents.push({ ...testSession('opening'), displayOnAgenda: true, isIncluded: true });
event.documents.push(
  {
    ...testSession('workshop'),
    displayOnAgenda: true,
    isIncluded: false,
    isOpenForPlexa: true,
    associatedRegistrationTypes: [],
    startTime: new Date().toISOString(),
    endTime: new Date(Date.now() + 3_600_000).toISOString(),
    attachmentCount: 2,
  },
  { type: 'EventFeatures', id: event.id, eventId: event.id, mobileApp: { sessionQa: true } },
  { type: 'SessionCheckInConfig', id: 'workshop', isEnabled: true, checkInRequired: true },
);
event.feedbackSurveys = [
  {
    sessionId: 'workshop',
    surveyUrl: 'https://example.com/survey',
    audience: 'SessionRegistrants',
    surveyAvailability: 'Always',
  },
  {
    sessionId: 'opening',
    surveyUrl: 'https://example.com/survey',
    audience: 'AllEventRegistrants',
    surveyAvailability: 'Limited',
  },
];
const phone = setUpPhone(event);

afterEach(() => jest.restoreAllMocks());

const open = (sessionId: string) =>
  phone.renderScreen(SessionDetailScreen, { route: 'SessionDetail', params: { sessionId } });

test('shows the session, and updates it when its document changes', async () => {
  await open('opening');
  expect(await screen.findByText('Session opening')).toBeOnTheScreen();
  await phone.context.eventDatabase.updateDocument('Session', 'opening', { name: 'Welcome' });
  expect(await screen.findByText('Welcome')).toBeOnTheScreen();
});

test('shows the session even if the service does not respond', async () => {
  await phone.logIn(ada);
  await phone.context.eventDatabase.updateDocument('AttendeeLocal', ada.id, {
    id: ada.id,
    lastUpdatedTimestamp: Date.now(),
  });
  phone.sandbox.faults.set('graphql', { delay: 600_000 });
  await open('opening');
  expect(await screen.findByText('Session opening')).toBeOnTheScreen();
});

test('shows the Q&A after a failed request once the user pulls to refresh', async () => {
  await phone.logIn(ada);
  phone.sandbox.faults.set('graphql', { status: 500 });
  await open('opening');
  const page = await screen.findByTestId(sessionTestIds.SCROLL_VIEW);
  phone.sandbox.faults.restoreAll();
  expect(screen.queryByTestId(sessionTestIds.LIVE_QA_CARD)).not.toBeOnTheScreen();
  await act(() => page.props.refreshControl.props.onRefresh());
  expect(await screen.findByTestId(sessionTestIds.LIVE_QA_CARD)).toBeOnTheScreen();
});

test('the page stays mounted when the user logs in, and when the session moves to another room', async () => {
  await open('workshop');
  const page = await screen.findByTestId(sessionTestIds.SCROLL_VIEW);

  await phone.logIn(ada);
  await act(() => phone.client.refetchQueries({ include: 'active' }));
  await waitFor(() => expect(screen.queryByTestId('login-card')).not.toBeOnTheScreen());
  expect(screen.getByTestId(sessionTestIds.SCROLL_VIEW)).toBe(page);

  const room = { locationId: 'aula', locationName: 'Aula' };
  await phone.context.eventDatabase.updateDocument('Session', 'workshop', room);
  await screen.findByText('Aula');
  expect(screen.getByTestId(sessionTestIds.SCROLL_VIEW)).toBe(page);
});

test('shows a message if the session does not exist', async () => {
  await open('cancelled');
  expect(await screen.findByText(/no longer available/)).toBeOnTheScreen();
});

test('a failed query shows an error, and can be retried', async () => {
  const reading = jest
    .spyOn(phone.context.eventDatabase, 'query')
    .mockRejectedValue(new Error('disk I/O error'));
  await open('opening');
  const retry = await screen.findByText('Try again');
  reading.mockRestore();
  fireEvent.press(retry);
  expect(await screen.findByText('Session opening')).toBeOnTheScreen();
});

test('requires a login if the event locks its schedule', async () => {
  await phone.context.eventDatabase.updateDocument('EventAppConfig', event.id, {
    settings: { isScheduleLoginRequired: true },
  });
  await open('opening');
  expect(await screen.findByRole('button', { name: 'Log in' })).toBeOnTheScreen();

  screen.unmount();
  await phone.logIn(ada);
  await open('opening');
  expect(await screen.findByText('Session opening')).toBeOnTheScreen();
});

test("the check-in opens on time even if the phone's clock is ten minutes slow", async () => {
  const readClock = Date.now;
  jest.spyOn(Date, 'now').mockImplementation(() => readClock() - 600_000);
  await phone.logIn(ada);
  await open('workshop');
  await waitFor(() => expect(screen.getByRole('button', { name: 'CHECK IN' })).toBeEnabled());
});

test("a session in progress can be added even if it has already ended by the phone's clock", async () => {
  await phone.logIn(ada);
  jest.useFakeTimers({ now: Date.now() + 3 * 3_600_000, advanceTimers: true });
  await open('workshop');
  expect(await screen.findByText('Add session')).toBeOnTheScreen();
  jest.useRealTimers();
});

test("attachments are locked for users who aren't logged in, and the login card is shown", async () => {
  await open('workshop');
  expect(await screen.findByTestId(sessionTestIds.ATTACHMENTS_CARD)).toBeDisabled();
  expect(screen.getByTestId('login-card')).toBeOnTheScreen();
});

test('the survey unlocks while the attendee waits on the page', async () => {
  const { documents } = phone.sandbox.world;
  const session = { ...documents.find('production', 'Session', 'opening'), type: 'Session', id: 'opening' };
  documents.save(event, { ...session, endTime: new Date(Date.now() + 2000).toISOString() });
  await phone.logIn(ada);
  await open('opening');
  await screen.findByTestId(sessionTestIds.SURVEY_CARD);
  await waitFor(() => expect(screen.getByTestId(sessionTestIds.SURVEY_CARD)).toBeEnabled());
});

test('the survey appears once the session is added, and unlocks after the check-in', async () => {
  const submit = (code: string) => {
    fireEvent.changeText(screen.getByPlaceholderText('Enter code'), code);
    fireEvent.press(screen.getByTestId(checkInTestIds.SUBMIT_BUTTON));
  };
  const focus = jest.spyOn(accessibility, 'focusScreenReader').mockImplementation();
  await phone.logIn(ada);
  await open('workshop');
  await screen.findByTestId(sessionTestIds.CHECK_IN_CARD);
  expect(screen.queryByTestId(sessionTestIds.SURVEY_CARD)).toBeNull();
  fireEvent.press(screen.getByText('Add session'));
  expect(await screen.findByTestId(sessionTestIds.SURVEY_CARD)).toBeDisabled();

  fireEvent.press(screen.getByText('CHECK IN'));
  fireEvent.press(await screen.findByText('Scan QR code'));
  // As Android's back button does.
  act(() => navigationRef.goBack());
  fireEvent.changeText(await screen.findByPlaceholderText('Enter code'), ' 12345 ');
  expect(screen.queryByTestId(checkInTestIds.SUBMIT_BUTTON)).toBeNull();
  submit('wrong code');
  await screen.findByText('Incorrect code');
  expect(focus).toHaveBeenCalled();
  expect(screen.getByDisplayValue('wrong code')).toBeOnTheScreen();
  await waitFor(() => expect(screen.getByTestId(checkInTestIds.SUBMIT_BUTTON)).toBeEnabled());
  // Keyboards add a space after a word that they complete.
  submit(`${checkInCode('workshop')} `);
  await screen.findByText("You're checked in!");

  await waitFor(() => expect(screen.getByTestId(sessionTestIds.SURVEY_CARD)).toBeEnabled());
  expect(screen.queryByText('CHECK IN')).toBeNull();
});
