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

const isRenewal = (about: { url(): string }) => about.url().includes('/login/extend');

/** Only a phone whose login goes on gets to know. */
async function expectUpdate(name: string): Promise<void> {
  await renameSession('marketBuilders', name);
  await app.sessionRow(name).waitFor();
  await expectScheduleMark(app, 'honestDashboard', true);
}

test('renews an expired token silently', async () => {
  const renewal = app.page.waitForResponse((response) => isRenewal(response) && response.ok());
  await sandbox.expireToken(idris.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await renewal;
  await expectUpdate('Who designs a market?');
});

test('logs nobody out while the login service is in trouble', async () => {
  const refusedRenewal = app.page.waitForResponse(
    (response) => isRenewal(response) && response.status() === 500,
  );
  await sandbox.fail('login', 500);
  await sandbox.expireToken(idris.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await refusedRenewal;
  const failedRenewal = app.page.waitForEvent('requestfailed', isRenewal);
  await sandbox.cut('login');
  await failedRenewal;
  await expectScheduleMark(app, 'honestDashboard', true);

  await sandbox.restoreAll();
  await expectUpdate('A market for all');
});

async function endLogin(): Promise<void> {
  await sandbox.endLogin(idris.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await app.page.getByText("You've been logged out").waitFor();
  await app.press('Close');
}

test('says so when the login service has ended a login', async () => {
  await endLogin();
  await expectScheduleMark(app, 'honestDashboard', false);
});

test('gives back what people were typing once they log in again', async () => {
  await logInAs(app, idris);
  await app.press('Messages');
  await app.page.getByTestId(chatTestIds.CHANNEL_PREVIEW).first().click();
  await messageInput(app).fill('Half a thou');
  await endLogin();
  await app.press('Log in');
  await app.logIn(idris);
  await app.press('Send message');
  await message(app, 'Half a thou').waitFor();
});
