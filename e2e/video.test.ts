import { setTimeout as wait } from 'node:timers/promises';
import { fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';
import { FORUM_ADDRESS } from './tour/stop';

const app = setUpApp();

const OPENING = fernlightId('session', 'opening');

const waitUntilPlaying = () =>
  app.page.waitForFunction(`(() => {
    const video = document.querySelector('video');
    window.firstSeen ??= video?.readyState >= 3 ? video.currentTime : undefined;
    return video?.currentTime > window.firstSeen + 1 && delete window.firstSeen;
  })()`);

async function expectLastEncounter(mode: string) {
  while ((await sandbox.readEncounters()).at(-1) !== mode) await wait(100);
}

test('the list of recordings leads to a session after the login', async () => {
  await sandbox.setStreamStatus(OPENING, 'Processing');
  await app.openEvent(FERNLIGHT_TITLE);
  await app.restart(`${FORUM_ADDRESS}/more/onDemand`);
  await app.press('Log in');
  await app.logIn(nora);
  await app.press(programme.opening.name);
  await app.page.getByRole('button', { name: 'Watch live stream' }).waitFor();
});

test('a live stream hides the tabs, and checks the attendee in', async () => {
  await app.press('Watch live stream');
  await waitUntilPlaying();
  await expectLastEncounter('CHECKIN');
  expect(await app.page.getByTestId('home-tab').isVisible()).toBe(false);
});

test('the player says when the stream has finished, and checks the attendee out', async () => {
  await app.page.evaluate(`void (window.lastVideo = document.querySelector('video'))`);
  await sandbox.setStreamStatus(OPENING, 'Finished');
  await app.page.getByText('The session has ended').waitFor();
  await expectLastEncounter('CHECKOUT');
  await app.press('Close Button');
  await app.page.getByTestId('home-tab').waitFor();
  // A video element that keeps its source continues to load, even after it was removed from the page.
  await app.page.waitForFunction(`!lastVideo.hasAttribute('src')`);
});
