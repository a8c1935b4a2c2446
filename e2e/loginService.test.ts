/*
 * Checks how a running login copes with expired tokens, a failing login service and a login that
 * the service ends. One attendee is logged in before the tests, and the mark in the schedule tells
 * whether that login still holds. The tests depend on their order, since the third logs the
 * attendee out and the fourth logs in again.
 */
import { FERNLIGHT_ID } from '../sandbox/events/fernlight/forum';
import { chatTestIds } from '../src/screens/chat/testIds';
import { setUpApp } from './support/app';
import { expectScheduleMark, FERNLIGHT_TITLE, idris, logInAs, renameSession } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { message, messageInput } from './support/steps';

const app = setUpApp();

beforeAll(async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, idris);
  await expectScheduleMark(app, 'honestDashboard', true);
});

/**
 * Requests and responses both have a url method, so this fits waits for either.
 */
const isRenewal = (about: { url(): string }) => about.url().includes('/login/extend');

/** Renames a session, and waits for the new name, which arrives only while the login is valid. */
async function expectUpdate(name: string): Promise<void> {
  await renameSession('marketBuilders', name);
  await app.sessionRow(name).waitFor();
  await expectScheduleMark(app, 'honestDashboard', true);
}

test('an expired token is renewed silently', async () => {
  // The wait begins before the token expires, because the renewal may be over by the time the
  // sandbox calls return.
  const renewal = app.page.waitForResponse((response) => isRenewal(response) && response.ok());
  await sandbox.expireToken(idris.id);
  // Together with the expired token, the end of the sync sessions is what makes the app ask for a
  // renewal.
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await renewal;
  await expectUpdate('Who designs a market?');
});

test('the attendee stays logged in while the login service fails', async () => {
  const refusedRenewal = app.page.waitForResponse(
    (response) => isRenewal(response) && response.status() === 500,
  );
  await sandbox.fail('login', 500);
  await sandbox.expireToken(idris.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await refusedRenewal;
  // An answer with status 500 still counts as a finished request. This event needs a connection
  // that breaks, which the cut brings about, so both kinds of failure are covered.
  const failedRenewal = app.page.waitForEvent('requestfailed', isRenewal);
  await sandbox.cut('login');
  await failedRenewal;
  await expectScheduleMark(app, 'honestDashboard', true);

  await sandbox.restoreAll();
  // The new name arriving shows that the app has recovered by itself, without another login.
  await expectUpdate('A market for all');
});

async function endLogin(): Promise<void> {
  await sandbox.endLogin(idris.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await app.page.getByText("You've been logged out").waitFor();
  await app.press('Close');
}

test('the app says that the login service has ended the login', async () => {
  await endLogin();
  await expectScheduleMark(app, 'honestDashboard', false);
});

test('an unsent message is still there after the next login', async () => {
  await logInAs(app, idris);
  await app.press('Messages');
  await app.page.getByTestId(chatTestIds.CHANNEL_PREVIEW).first().click();
  await messageInput(app).fill('Half a thou');
  // The login ends while the text is still unsent in the input.
  await endLogin();
  await app.press('Log in');
  await app.logIn(idris);
  // The text isn't typed again, so what is sent must have outlived the logout.
  await app.press('Send message');
  await message(app, 'Half a thou').waitFor();
});
