import { fernlightId } from '../sandbox/events/fernlight/forum';
import { setUpApp } from './support/app';
import { idris, logInAs, TITLE } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { FORUM_ADDRESS } from './tour/stop';

const app = setUpApp();

const click = (testID: string) => app.page.getByTestId(testID).click();
const openGame = () => app.restart(`${FORUM_ADDRESS}/guide/games/${fernlightId('game', 'lanterns')}`);

async function optOut() {
  await click('game_center_header_about');
  await app.press('Opt Out');
  await click('gamecenter-optout-confirm-button');
}

test('an attendee joins with the points that they have earned already', async () => {
  await app.openEvent(TITLE);
  await logInAs(app, idris);
  await openGame();
  await app.see('You have 70 points!');
  await click('join-game-opt-in-button');
  await app.see('70 points earned');
}, 240_000);

test('an award moves the open challenge, the list and the leaderboard', async () => {
  await app.page.getByText('Shake hands, not your head').click();
  await app.see('0/5');
  await sandbox.awardPoints(idris.email, 'Fact-Type-Appointment-Created', 1);
  await app.see('30 points earned');
  await app.see('1/5');
  await app.page.goBack();
  await app.see('100 points earned');
  await click('gamecenter-leaders-tab');
  await app.see('Idris Falade');
  await sandbox.awardPoints(idris.email, 'Fact-Type-Exhibitor-Viewed-Details', 30);
  await app.page
    .getByTestId('leaders-list-item')
    .filter({ hasText: /^1\D*Idris Falade400 points/ })
    .waitFor();
});

test('an opt-out that fails is told, and one that works lasts', async () => {
  await sandbox.fail('gamification', 500);
  await optOut();
  await app.see('Something went wrong');
  await sandbox.restoreAll();
  await app.press('Try again');
  await optOut();
  await app.page.getByTestId('game_center_header_about').waitFor({ state: 'detached' });
  await app.page.getByTestId('loading-state').waitFor({ state: 'detached' });
  await openGame();
  await app.see('Join game');
});
