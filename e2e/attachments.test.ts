/*
 * Opens a session's handout as a PDF, shares it as a download, and finds it again from the
 * session's page without a network. The second test relies on the login of the first.
 */
import { readFileSync } from 'node:fs';
import { fernlightId } from '../sandbox/events/fernlight/forum';
import { setUpApp } from './support/app';
import { setOffline } from './support/browser';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { FORUM_ADDRESS } from './tour/stop';

const app = setUpApp();

const HANDOUT = 'The network on one sheet';
const SESSION = `${FORUM_ADDRESS}/schedule/sessions/${fernlightId('session', 'busNetwork')}`;

test('an attendee opens and shares the handout of a session', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await app.restart(`${SESSION}/attachments`);
  await app.page.getByRole('button', { name: HANDOUT, exact: true }).click();
  await app.page.locator('iframe[title="PDF"]').waitFor();
  await app.page.waitForTimeout(2500);

  // Listens for the download before the press, so that a quick one isn't missed.
  const [download] = await Promise.all([app.page.waitForEvent('download'), app.press('Share')]);
  expect(download.suggestedFilename()).toBe(`${HANDOUT}.pdf`);
  // Latin-1 turns each byte into one character, so binary content can be matched by its first
  // bytes.
  expect(readFileSync(await download.path(), 'latin1')).toMatch(/^%PDF-/);
});

test('a session’s page leads to its handouts, also offline', async () => {
  await app.restart(SESSION);
  await setOffline(app.phone, true);
  await app.waitForText("Looks like you're offline");
  await app.press('Attachments');
  await app.page.getByRole('button', { name: HANDOUT, exact: true }).waitFor();
});
