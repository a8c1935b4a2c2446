import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { setUpApp } from './support/app';

const app = setUpApp();

const forum = `/production/events/${FERNLIGHT_ID}`;

test('opens an event by a link of the link service, and its pages from the More tab', async () => {
  await app.restart(`/link?~feature=openEvent&environment=production&eventId=${FERNLIGHT_ID}`);
  await app.openTab('more');
  await app.press('Speakers');
  await app.page.waitForURL('**/more/speakers');
  await app.press('Go back');
  await app.waitForText('Visitor handbook');
});

test('puts the tab’s first screen beneath a linked one', async () => {
  await app.restart(`${forum}/more/sessions/${fernlightId('session', 'busNetwork')}`);
  await app.waitForText(programme.busNetwork.description);
  await app.press('Go back');
  await app.waitForText('Visitor handbook');
});

test('puts the tabs beneath what covers them', async () => {
  await app.restart(`${forum}/visibility/connectionVisibility`);
  await app.press('Close this window');
  await app.openTab('more');
  await app.waitForText('Visitor handbook');
});

test('shows the guide for a screen that no link can fill', async () => {
  await app.restart(`${forum}/guide/sessionConflict`);
  await app.heading('Featured Sessions').waitFor();
});

test.each([
  `/constructor/events/${FERNLIGHT_ID}/guide`,
  '/production/events/..%2F..%2Fsystem/guide',
  '/link?~feature=login&environment=nowhere&eventId=E1&pin=1',
  '/link?~feature=openEvent',
])('refuses %s, and leads to the directory', async (path) => {
  await app.restart(path);
  await app.waitForText('Event couldn’t be opened');
  await app.page.getByRole('button').last().click();
  await app.page.getByRole('searchbox').waitFor();
});
