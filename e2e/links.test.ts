/*
 * Opens the app at various addresses and checks which screen appears and where going back leads.
 * Each test starts with a restart at its own address, so none needs the screen of another.
 * "Visitor handbook" serves as the sign that the first screen of the More tab is open.
 */
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { setUpApp } from './support/app';

const app = setUpApp();

const forum = `/production/events/${FERNLIGHT_ID}`;

test('a Branch link opens its event, and the More tab leads to the event’s pages and back', async () => {
  await app.restart(`/link?~feature=openEvent&environment=production&eventId=${FERNLIGHT_ID}`);
  await app.openTab('more');
  await app.press('Speakers');
  await app.page.waitForURL('**/more/speakers');
  await app.press('Go back');
  await app.waitForText('Visitor handbook');
});

test('going back from a linked screen leads to the first screen of its tab', async () => {
  await app.restart(`${forum}/more/sessions/${fernlightId('session', 'busNetwork')}`);
  await app.waitForText(programme.busNetwork.description);
  await app.press('Go back');
  await app.waitForText('Visitor handbook');
});

test('closing a linked screen that covers the tabs leads to the tabs', async () => {
  await app.restart(`${forum}/visibility/connectionVisibility`);
  await app.press('Close this window');
  await app.openTab('more');
  await app.waitForText('Visitor handbook');
});

test('a link to a screen that needs more than a path opens the guide', async () => {
  // The path names a screen but not the sessions in conflict, so the app has to fall back to the
  // guide.
  await app.restart(`${forum}/guide/sessionConflict`);
  await app.heading('Featured Sessions').waitFor();
});

// In order: an environment named like a property that JavaScript objects inherit, an event id that
// decodes to `../../system`, an unknown environment in a login link, and a link without an event
// id.
test.each([
  `/constructor/events/${FERNLIGHT_ID}/guide`,
  '/production/events/..%2F..%2Fsystem/guide',
  '/link?~feature=login&environment=nowhere&eventId=E1&pin=1',
  '/link?~feature=openEvent',
])('the invalid link %s shows an error that leads to the directory', async (path) => {
  await app.restart(path);
  await app.waitForText('Event couldn’t be opened');
  await app.page.getByRole('button').last().click();
  await app.page.getByRole('searchbox').waitFor();
});
