import { FERNLIGHT_ID } from '../sandbox/events/fernlight/forum';
import { setUpApp } from './support/app';
import { expectMark, idris, logInAs, renameSession, TITLE } from './support/fernlight';
import { sandbox } from './support/sandbox';

const app = setUpApp();

beforeAll(async () => {
  await app.openEvent(TITLE);
  await logInAs(app, idris);
  await expectMark(app, 'honestDashboard', true);
});

const isRenewal = (about: { url(): string }) => about.url().includes('/login/extend');

/** Only a phone whose login goes on gets to know. */
async function expectNews(name: string): Promise<void> {
  await renameSession('marketBuilders', name);
  await app.sessionRow(name).waitFor();
  await expectMark(app, 'honestDashboard', true);
}

it('renews an expired token silently', async () => {
  const renewal = app.page.waitForResponse((response) => isRenewal(response) && response.ok());
  await sandbox.expireToken(idris.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await renewal;
  await expectNews('Who designs a market?');
});

it('logs nobody out while the login service is in trouble', async () => {
  const refusal = app.page.waitForResponse((response) => isRenewal(response) && response.status() === 500);
  await sandbox.fail('login', 500);
  await sandbox.expireToken(idris.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await refusal;
  const silence = app.page.waitForEvent('requestfailed', isRenewal);
  await sandbox.cut('login');
  await silence;
  await expectMark(app, 'honestDashboard', true);

  await sandbox.restoreAll();
  await expectNews('A market for all');
});

it('says so when the login service has ended a login', async () => {
  await sandbox.endLogin(idris.id);
  await sandbox.endSyncSessions(FERNLIGHT_ID);
  await app.page.getByText("You've been logged out").waitFor();
  await app.press('Close');
  await expectMark(app, 'honestDashboard', false);
});
