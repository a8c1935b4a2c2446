/*
 * Tries events that don't simply open: with an access code, for members, over, moved to another
 * app, or unknown. The tests check the screen that explains the refusal and, where there is one,
 * the way past it or back to the directory. The last test looks for the card of the event that the
 * one before it opened, so the order matters.
 */
import { eventsTestIds } from '../src/screens/events/testIds';
import { setUpApp } from './support/app';
import { sandbox } from './support/sandbox';

const app = setUpApp();

const QUILT_PARLIAMENT = '/production/events/4e8b1f63-a90c-4d75-92fe-67b3c5d0a18f';

const delia = { firstName: 'Delia', lastName: 'Hawksworth', email: 'delia@hearthandhull.example' };

test('an event with an access code opens only with the right one', async () => {
  await app.askForEvent('Nightjar Reading Weekend');
  await app.heading('Enter event ID').waitFor();
  // Leaves without a code, so the second request has to ask for one again.
  await app.press('Back button');

  await app.askForEvent('Nightjar Reading Weekend');
  const submit = async (code: string) => {
    await app.page.getByTestId(eventsTestIds.CODE_INPUT).fill(code);
    await app.page.getByTestId(eventsTestIds.CODE_SUBMIT).click();
  };
  await submit('SANDPIPER');
  await app.page.getByText('Incorrect event ID').waitFor();
  // The right code is accepted in small letters.
  await submit('nightjar');
  await app.openAllSessions();
  await app.sessionRow('Porridge and silence').waitFor();
});

test('the app shows an error if the network fails right after the login', async () => {
  await app.restart();
  await app.askForEvent('Hearth & Hull');
  await app.askForCode(delia);
  // Cuts off all services at the event's first request.
  await app.page.route(/\/sync\/user/, async (route) => {
    // The cut comes before the request goes on, so that this request already fails. The code has
    // been entered by then.
    await sandbox.cut('all');
    await route.continue();
  });
  await app.waitForBriefText('Success!', () => app.enterCode());
  await app.heading('Event couldn’t be opened').waitFor();
  await app.press('Go to directory');
});

test('an event for members opens only after a login', async () => {
  await app.restart();
  await app.askForEvent('Hearth & Hull');
  await app.heading('Log in').waitFor();
  await app.press('Close');

  await app.askForEvent('Hearth & Hull');
  await app.askForCode(delia);
  // Set after the code was requested, so that the entry of the code is what meets status 423.
  await sandbox.fail('login', 423);
  await app.enterCode();
  await app.heading('Too many failed login attempts').waitFor();
  await sandbox.restoreAll();
  await app.press('Go to login');
  await app.logIn(delia);
  await app.openAllSessions();
  await app.sessionRow('The accounts, with coffee').waitFor();
});

test('the app says that an event is over', async () => {
  await app.restart();
  await app.askForEvent('The Quilt Parliament');
  await app.page.getByText("Event The Quilt Parliament couldn't be downloaded").waitFor();
  // Opened by its path, the same event leads to a screen with a heading instead of the message
  // about the download.
  await app.restart(QUILT_PARLIAMENT);
  await app.heading('The Quilt Parliament is over!').waitFor();
  await app.press('Go to directory');
});

test('the app says that an event has moved to another app', async () => {
  await app.askForEvent('Tessel Tile Fair');
  await app.press('Open event');
  await app.heading('This event moved').waitFor();
  await app.press('Close');
  await app.downloadedEventCard('Tessel Tile Fair').waitFor();
});

test('a link to an unknown event shows an error', async () => {
  // Has the form of an event's ID, but belongs to no event.
  await app.restart('/production/events/4e8b1f63-0000-4d75-92fe-67b3c5d0a18f');
  await app.heading('Event couldn’t be opened').waitFor();
  await app.press('Go to directory');
  await app.downloadedEventCard('Tessel Tile Fair').waitFor();
});
