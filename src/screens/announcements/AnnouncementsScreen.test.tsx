/*
 * Checks what an attendee sees and can answer on the announcements screen. The tests pass messages
 * to `createAnnouncements` through `receive` and `invite`, render the screen, press its buttons
 * and wait for the resulting texts. Answers arrive asynchronously, so most expectations wait for a
 * text to appear before they look at the database or at what has gone.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import * as announcementQueries from '@/database/announcements/announcementQueries';
import { NavigationActions } from '@/navigation/navigationActions';
import { createAnnouncements } from '@/replication/announcements/ingestMessages';
import { wait } from '@/services/wait';
import { pressWithTouch } from '@/testing/pressWithTouch';
import { setUpAppointments, testAppointment } from '@/testing/setUpAppointments';
import { spyOnTimeouts } from '@/testing/spyOnTimeouts';
import { channelOf } from '../../../sandbox/services/announcements/channels';
import { AnnouncementsScreen } from './AnnouncementsScreen';

/**
 * Far in the future, so that the appointment is still ahead whenever the tests run.
 */
const startTime = '2999-05-01T09:00Z';
const { event, phone, readAppointment } = setUpAppointments([
  testAppointment('tea', startTime, '2999-05-01T10:00Z'),
]);

// Restores the spies even if a test fails before its end.
afterEach(() => jest.restoreAllMocks());

/**
 * The messages share one time token, so they differ only by their id, channel and content.
 */
const receive = (notificationId: string, channelName: string, content: object) =>
  createAnnouncements({ client: phone.client, ...phone.context, attendeeId: 'ada' }, [
    { notificationId, channelName, timeToken: '17000000000000000', ...content },
  ]);

/**
 * A second message about the same appointment needs its own `notificationId`, as in `invite('tea',
 * { action: 'UPDATE' }, 'change')`. Otherwise the id of the appointment serves for both. `changes`
 * override the defaults, so `{ startTime: undefined }` gives an invitation without a start.
 */
function invite(entityId: string, changes: object = {}, notificationId = entityId) {
  const entity = { entityId, action: 'INVITE', title: 'Tea', actors: ['Ben'], startTime, canDecline: true };
  return receive(notificationId, channelOf(event, 'ada', '-appt'), {
    metadata: { entity: { ...entity, ...changes } },
  });
}

test('an invitation disappears from the list after it was declined', async () => {
  await invite('tea');
  // Set up before rendering, so that the test can end the display of the confirmation itself,
  // without waiting for it.
  const timers = spyOnTimeouts(4000);
  await phone.renderScreen(AnnouncementsScreen);
  fireEvent.press(await screen.findByText('Decline'));
  await screen.findByText('You have declined');
  expect(await readAppointment('tea')).toBeFalsy();

  // Runs inside `act`, so that React has applied the updates of the timers before the list is
  // read.
  await act(async () => timers.runOut());
  await screen.findByText('No announcements yet');
});

test('an answer to an invitation that has just moved is ignored, and can be repeated', async () => {
  await invite('tea');
  await invite('tea', { action: 'UPDATE' }, 'change');
  await phone.renderScreen(AnnouncementsScreen);
  // Stops the clock, so that no time passes between the arrival of the next announcement and the
  // press, however slowly the test runs.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now());
  await act(() => receive('lunch', channelOf(event), { body: 'Lunch is served' }));
  await screen.findByText('Lunch is served');
  const [decline] = screen.getAllByText('Decline');
  if (!decline) throw new Error('There is no invitation');
  pressWithTouch(decline);
  // The button is still there, because the press came at the very moment when the list had moved.
  expect(decline).toBeOnTheScreen();
  // The clock has to run again, or the wait below wouldn't count as elapsed time.
  clock.mockRestore();
  await act(() => wait(700));
  pressWithTouch(decline);
  await screen.findByText('You have declined');
});

test("an invitation that was accepted on another device can't be answered again", async () => {
  await invite('tea');
  await phone.renderScreen(AnnouncementsScreen);
  await screen.findByText('Decline');
  const accepted = { attendeeAppointmentStatus: 'confirmed' };
  // Writes to the event's database directly, past the screen, as if the answer had come from
  // elsewhere.
  await act(() => phone.context.eventDatabase.updateDocument('AttendeeAppointment', 'tea/ada', accepted));
  await waitFor(() => expect(screen.queryByText('Decline')).toBeNull());
  // Only the buttons go; the invitation itself stays readable.
  expect(screen.getByText(/invited you to Tea/)).toBeOnTheScreen();
});

test('declining an invitation also removes the announcement of its change', async () => {
  await invite('tea');
  // Has the same `entityId` but another notification id, so the list has two announcements for one
  // appointment, and a single answer has to remove both.
  await invite('tea', { action: 'UPDATE' }, 'change');
  const timers = spyOnTimeouts(4000);
  await phone.renderScreen(AnnouncementsScreen);
  const [decline] = await screen.findAllByText('Decline');
  if (decline) fireEvent.press(decline);
  await screen.findByText('You have declined');
  await act(async () => timers.runOut());
  await screen.findByText('No announcements yet');
});

test('an invitation can be answered again if the service has refused the answer', async () => {
  // Replaces the navigation, and shows when the refused answer has been handled: the screen then
  // opens the page of the appointment instead.
  const openPage = jest.spyOn(NavigationActions, 'openViewAppointmentWebView').mockImplementation();
  phone.sandbox.faults.set('graphql', { status: 500 });
  await invite('tea');
  await phone.renderScreen(AnnouncementsScreen);
  fireEvent.press(await screen.findByText('Decline'));
  await waitFor(() => expect(openPage).toHaveBeenCalledTimes(1));
  await screen.findByText('Decline');
  // `queryByText` returns null for a missing text, whereas `getByText` would throw.
  expect(screen.queryByText('You have declined')).toBeNull();
});

test('answering an invitation that was declined on another device removes it from the list', async () => {
  jest.spyOn(NavigationActions, 'openViewAppointmentWebView').mockImplementation();
  // The setup contains only the appointment 'tea', so this invitation refers to one that doesn't
  // exist.
  await invite('gone');
  await phone.renderScreen(AnnouncementsScreen);
  fireEvent.press(await screen.findByText('Decline'));
  await screen.findByText('No announcements yet');
});

test("an error is shown if the announcements can't be loaded", async () => {
  jest
    .spyOn(announcementQueries, 'getAnnouncementsForEvent')
    .mockRejectedValue(new Error('The disk is gone'));
  await phone.renderScreen(AnnouncementsScreen);
  await screen.findByText('Something went wrong');
});

test('an invalid announcement does not affect the others', async () => {
  // Each of these four invitations is broken in its own way: a number as action, a number as
  // status, an unreadable time with an object as title, and no start at all.
  await invite('action', { action: 7 });
  await invite('status', { recipientStatus: 7 });
  await invite('time', { startTime: 'soon', title: { en: 'Tea' } });
  await invite('none', { startTime: undefined });
  // The name is an object instead of a text, so the link is expected to show its address.
  const linkedContent = { contentType: 'WebUrl', content: { href: 'https://example.com', name: {} } };
  await receive('lunch', channelOf(event), { body: 'Lunch is served', linkedContent });
  await phone.renderScreen(AnnouncementsScreen);
  await screen.findByText('Lunch is served');
  // Needs no further assertion, because `getByText` throws if the text is missing.
  screen.getByText('https://example.com');
});
