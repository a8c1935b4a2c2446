/*
 * Takes an attendee's appointments through reserving, changing, accepting and proposing, and then
 * reads the schedule without any service. The forms are a web page inside the app, while the
 * cards, the list of requests and the success screens belong to the app itself, so the steps
 * change between `app.webPage()` and `app.page`. The tests run in order on one login, and several
 * start on the screen that the one before left.
 */
import { FERNLIGHT_ID } from '../sandbox/events/fernlight/forum';
import { calendarTestIds } from '../src/components/calendar/testIds';
import { appointmentTestIds } from '../src/screens/appointments/testIds';
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, idris, logInAs, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';

const app = setUpApp();

const pressOnPage = (name: string) => app.pressOnWebPage('button', name);
const card = (name: string) =>
  app.page.getByTestId(calendarTestIds.APPOINTMENT_CARD).filter({ hasText: name });

/** Enters the times of an appointment, on the day that the page suggests. */
async function enterTimes(start: string, end: string): Promise<void> {
  // The field's value starts with the date: of "2031-05-06T09:30", the first ten characters are
  // "2031-05-06", and a start of "06:00" gives "2031-05-06T06:00".
  const day = (await app.webPage().getByLabel('Start').inputValue()).slice(0, 10);
  await app.webPage().getByLabel('Start').fill(`${day}T${start}`);
  await app.webPage().getByLabel('End').fill(`${day}T${end}`);
}

/**
 * Waits for the outcome before it presses Continue, so a failed change stops the test here and not
 * at a later card.
 */
async function leaveSuccess(text: string): Promise<void> {
  await app.page.getByText(text).waitFor();
  await app.page.getByTestId(appointmentTestIds.CONTINUE).click();
}

test('an attendee reserves time under a name, and frees it again', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await app.openTab('schedule');
  await app.page.getByTestId('my-schedule-tab').click();
  await card('Call home').waitFor();

  await app.page.getByTestId(calendarTestIds.CREATE_BUTTON).click();
  await enterTimes('06:00', '06:45');
  // The first attempt has no name, and the page has to refuse it. The times stay filled in for the
  // second one.
  await pressOnPage('Keep the time for myself');
  await app.webPage().getByText('Give it a name.').waitFor();
  // The angle brackets show that a name is kept as text and not read as markup.
  await app.webPage().getByLabel('Name').fill('A <run> by the river');
  await pressOnPage('Keep the time for myself');
  await leaveSuccess('successfully created');
  await card('A <run> by the river')
    .getByText(/6:00.*6:45/)
    .click();

  await pressOnPage('Free the time');
  await leaveSuccess('Appointment cancelled.');
  await card('A <run> by the river').waitFor({ state: 'detached' });
});

test('an attendee changes the name, the place and the time of an appointment', async () => {
  await card('Night buses meet night ferries').click();
  await app.webPage().getByLabel('Name').fill('Ferries at dawn');
  await app.webPage().getByLabel('Place').selectOption('Courtyard');
  await enterTimes('06:00', '07:00');
  await pressOnPage('Save');
  await leaveSuccess('updated successfully');
  await card('Ferries at dawn')
    .filter({ hasText: 'Courtyard' })
    .getByText(/6:00.*7:00/)
    .waitFor();
});

test('an accepted request is confirmed for both attendees', async () => {
  await app.press('View requests');
  // Made only after the list is open, so the request has to appear there without a reload.
  await sandbox.requestAppointment(FERNLIGHT_ID, idris.id, nora.id, 'Dashboards over coffee');
  await app.press('Dashboards over coffee');
  await app.webPage().getByText('With Idris Falade').waitFor();
  await pressOnPage('Accept');
  await leaveSuccess('Appointment accepted.');
  await app.page.getByTestId(appointmentTestIds.ROW).getByText('Dashboards').waitFor({ state: 'detached' });
  const confirmed = { apptConfirmationStatus: 'CONFIRMED' };
  // The array must match in length as well: one confirmed entry for each of the two attendees.
  expect(await sandbox.readAppointments('Dashboards over coffee')).toMatchObject([confirmed, confirmed]);
});

test('a request leaves the list once the attendee proposes another time', async () => {
  await app.press('Kerbstones by post?');
  await enterTimes('06:00', '07:00');
  await pressOnPage('Propose this time instead');
  await leaveSuccess('New date and time proposed.');
  await app.page.getByTestId(appointmentTestIds.ROW).getByText('Kerbstones').waitFor({ state: 'detached' });
  expect(await sandbox.readAppointments('Kerbstones by post?')).toMatchObject([
    { apptConfirmationStatus: 'PENDING_PROPOSED' },
  ]);
});

test('My Schedule shows its appointments after a start without any service', async () => {
  await sandbox.cut('all');
  await app.restart(`/production/events/${FERNLIGHT_ID}/schedule/schedule`);
  await app.page.getByTestId('my-schedule-tab').click();
  // The card comes from what the phone has stored, but the appointment's page needs the network,
  // so it shows an error.
  await card('Call home').click();
  await app.page.getByTestId(appointmentTestIds.PAGE_ERROR).waitFor();

  await sandbox.restoreAll();
  // The button on the error loads the page again, now that the services are back.
  await app.page.getByTestId(`${appointmentTestIds.PAGE_ERROR}-action-button`).click();
  await app.webPage().getByText('Your own time').waitFor();
});
