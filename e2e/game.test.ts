/*
 * Plays the event's game as one attendee: joining it, earning points, and opting out. The tests
 * run in order on one app, each starting on the screen where the one before ended, and the totals
 * build up from test to test. Points come from the sandbox, so the screens have to pick them up
 * while they are open.
 */
import { fernlightId } from '../sandbox/events/fernlight/forum';
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, idris, logInAs } from './support/fernlight';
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

test('an attendee joins the game with the points earned before', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, idris);
  await openGame();
  await app.waitForText('You have 70 points!');
  await click('join-game-opt-in-button');
  await app.waitForText('70 points earned');
}, 240_000);

test('awarded points appear in the open challenge, the list of challenges and the leaderboard', async () => {
  await app.page.getByText('Shake hands, not your head').click();
  await app.waitForText('0/5');
  // One award is worth 30 points, which takes the challenge from 0/5 to 1/5 and the total from 70
  // to 100.
  await sandbox.awardPoints(idris.email, 'Fact-Type-Appointment-Created', 1);
  await app.waitForText('30 points earned');
  await app.waitForText('1/5');
  await app.page.goBack();
  await app.waitForText('100 points earned');
  await click('gamecenter-leaders-tab');
  await app.waitForText('Idris Falade');
  await sandbox.awardPoints(idris.email, 'Fact-Type-Exhibitor-Viewed-Details', 30);
  // The text of a row has no spaces between its parts, hence "Falade400". The pattern asks for
  // rank 1 and 400 points: the 100 from before and 300 for the 30 views.
  await app.page
    .getByTestId('leaders-list-item')
    .filter({ hasText: /^1\D*Idris Falade400 points/ })
    .waitFor();
});

test('a failed opt-out shows an error, and a successful one is kept after a restart', async () => {
  await sandbox.fail('gamification', 500);
  await optOut();
  await app.waitForText('Something went wrong');
  await sandbox.restoreAll();
  await app.press('Try again');
  await optOut();
  // Both waits come before `openGame`, because its restart could otherwise interrupt the opt-out.
  await app.page.getByTestId('game_center_header_about').waitFor({ state: 'detached' });
  await app.page.getByTestId('loading-state').waitFor({ state: 'detached' });
  await openGame();
  await app.waitForText('Join game');
});
