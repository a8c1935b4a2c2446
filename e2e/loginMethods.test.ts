/*
 * Logs in to sandbox events by mailed code, magic link and single sign-on, and checks whom the app
 * shows as logged in afterwards. The tests share one app and build on each other: several start on
 * the screen, or with the login, that the test before them left, so they can't be reordered or run
 * singly. Failures are switched on in the sandbox at a chosen step, so that the steps before it
 * still succeed. Most outcomes are read from the heading of the profile tab, from the marks in the
 * schedule, which differ between attendees, and from the keys in the app's databases.
 */
import { FERNLIGHT_ID } from '../sandbox/events/fernlight/forum';
import { HEARTH_AND_HULL_ID } from '../sandbox/events/hearthAndHull';
import { createStableGuid } from '../sandbox/events/ids';
import { PIPPIN_DAYS_ID } from '../sandbox/events/pippinDays';
import { WATTENTAGE_ID } from '../sandbox/events/wattentage';
import { loginTestIds } from '../src/screens/login/testIds';
import { setUpApp } from './support/app';
import { readDatabases } from './support/databases';
import { expectScheduleMark, idris, lars, logInAs, nora } from './support/fernlight';
import { retryUntilEmpty } from './support/retryUntilEmpty';
import { sandbox } from './support/sandbox';

const app = setUpApp();

const FORUM = `/production/events/${FERNLIGHT_ID}`;
const TERMS = 'House rules of the Fernlight Forum';

async function openLogin(): Promise<void> {
  await app.openTab('profile');
  await app.press('Log in');
}

/**
 * The wait is the assertion: it rejects when the heading doesn't appear in time.
 */
async function expectUser(name: string): Promise<void> {
  await app.openTab('profile');
  await app.heading(name).waitFor();
}

/**
 * Without a login, the profile tab has this sentence where the user's name would be, so the same
 * check serves both cases.
 */
const expectVisitor = () => expectUser("You're not logged in");

/**
 * Waits until no magic link's token is stored. The app deletes it while the screen closes, and shows nothing when
 * that is done.
 */
async function expectNoMagicLinkToken(): Promise<void> {
  // Returns the keys themselves rather than a yes or no, so a failed comparison shows which ones
  // were left.
  const findTokens = async () => {
    const keys = [...(await readDatabases(app.page)).values()].flatMap((database) => [...database.keys()]);
    return keys.filter((key) => key.includes('MagicLink'));
  };
  // The function is passed, not its result, so that the databases can be read afresh on each
  // attempt.
  expect(await retryUntilEmpty(findTokens, 20_000)).toEqual([]);
}

test('closing the event before the terms appear ends the login by magic link', async () => {
  // The gateway has to be gone before the link is opened, or the event would load and the terms
  // would appear.
  await sandbox.cut('gateway');
  await app.restart(await sandbox.mailMagicLink(FERNLIGHT_ID, idris.id));
  await app.heading('Event couldn’t be opened').waitFor();
  await app.press('Close');
  await expectNoMagicLinkToken();
});

describe('login by mailed code', () => {
  test('the typed name is kept when another language is chosen', async () => {
    // This event is addressed under production-eu, unlike the others in these tests.
    await app.restart(`/production-eu/events/${WATTENTAGE_ID}/login`);
    const firstName = app.page.getByTestId(loginTestIds.NAME_CHALLENGE_FIRST_NAME_TEXT_BOX);
    const selector = app.page.getByTestId(loginTestIds.LANGUAGE_SELECTOR);
    await firstName.fill('Wiebke');
    await selector.click();
    await app.press('Deutsch');
    // The selector shows the chosen language once the change has taken effect. Without this wait,
    // the name might be read from the form as it was before.
    await selector.getByText('Deutsch').waitFor();
    expect(await firstName.inputValue()).toBe('Wiebke');
  });

  test('a link to a later step opens the first one', async () => {
    // The address names the code step and brings its own parameters, yet the login has to begin
    // with the name.
    await app.restart(`${FORUM}/login/code?redirectUrl=https://elsewhere.example&codeVerifier=x`);
    await app.page.getByTestId(loginTestIds.NAME_CHALLENGE_TITLE).waitFor();
    // Leaves the login, because the next test opens it from the forum's profile tab.
    await app.restart(FORUM);
  });

  test('the typed name is kept when the login service fails', async () => {
    await openLogin();
    // Set after the login screen is open, so that the first request to fail is the one that
    // submits the name.
    await sandbox.fail('login', 500);
    await app.submitName(lars);
    await app.waitForText('Well, this is unexpected');
    await sandbox.restoreAll();
    await app.press('Go to login');
    // Nothing is typed again here, so reaching the code step shows that the name was kept.
    await app.press('Tap to continue');
    await app.heading('Enter verification code').waitFor();
  });

  test('wrong codes show an error, and lock the account in the end', async () => {
    // Continues on the code step that the previous test reached. The codes run from wrong1 to
    // wrong5, and each is still answered with an ordinary error.
    for (const digit of '12345') {
      await app.enterCode(`wrong${digit}`);
      await app.waitForText('Incorrect Verification Code');
    }
    // The sixth attempt uses the default code, with which other tests get through, and meets the
    // lock all the same.
    await app.enterCode();
    await app.heading('Too many failed login attempts').waitFor();
    await app.press('Close');
    await expectVisitor();
  });

  test('the login starts again with the typed name when a service fails after the right code', async () => {
    await openLogin();
    await app.askForCode(idris);
    // The login service still works here and accepts the code; what fails is a call that comes
    // after it.
    await sandbox.fail('graphql', 500);
    await app.enterCode();
    await app.waitForText('Well, this is unexpected');
    await sandbox.restoreAll();
    await app.press('Go to login');
    await app.press('Tap to continue');
    await app.heading('Enter verification code').waitFor();

    // This time the login service's own responses are lost, so the app can't learn what became of
    // the code.
    await sandbox.dropResponses('login');
    await app.enterCode();
    await app.waitForText('Well, this is unexpected');
    await sandbox.restoreAll();
    await app.press('Go to login');
    // The services are back, but verifying this code again fails too. From this second error, the
    // way back leads to the name step instead of the code.
    await app.press('Tap to verify code');
    await app.waitForText('Well, this is unexpected');
    await app.press('Go to login');
    await app.page.getByTestId(loginTestIds.NAME_CHALLENGE_TITLE).waitFor();
    await app.press('Close');
    await expectVisitor();
  });

  test('a user who declines the terms is not logged in', async () => {
    await openLogin();
    await app.askForCode(nora);
    await app.enterCode();
    await app.press('Decline');
    await expectVisitor();
  });

  test('a user is not logged in when accepting the terms fails', async () => {
    await openLogin();
    // The email address isn't kept, since the phone may belong to somebody else.
    const email = app.page.getByTestId(loginTestIds.NAME_CHALLENGE_EMAIL_TEXT_BOX);
    expect(await email.inputValue()).toBe('');
    await app.askForCode(nora);
    await app.enterCode();
    // Set once the code has been entered, so that the login gets as far as the terms and fails on
    // accepting them.
    await sandbox.fail('terms', 500);
    await app.acceptTerms();
    await app.waitForText('Well, this is unexpected');
    // The restart shows that no login was stored either, not just that the screen shows none.
    await app.restart(FORUM);
    await expectVisitor();
  });
});

describe('login by magic link', () => {
  // Opens the app with a newly mailed link. The forum is the default event, and an attendee of
  // another event needs that event's ID as well.
  const follow = async (attendeeId: string, eventId = FERNLIGHT_ID) => {
    await app.restart(await sandbox.mailMagicLink(eventId, attendeeId));
  };

  test('the attendee stays logged in when another one doesn’t accept the terms', async () => {
    // Nora's login is the starting point for the next two tests too, which expect to find her
    // still logged in.
    await logInAs(app, nora);
    await expectScheduleMark(app, 'busNetwork', true);

    await follow(idris.id);
    await app.heading(TERMS).waitFor();
    // The terms are already on the screen, so the failure hits their acceptance and not their
    // loading.
    await sandbox.fail('terms', 500);
    await app.press('Accept');
    await expectUser('Nora Whitcombe');
    await expectNoMagicLinkToken();

    await follow(idris.id);
    await app.press('Decline');
    // The token is deleted while this screen closes, so the search for it starts after the screen
    // has gone.
    await app.heading(TERMS).waitFor({ state: 'detached' });
    await expectNoMagicLinkToken();
    await app.restart(FORUM);
    await expectUser('Nora Whitcombe');
    // This session is marked in Idris's schedule and not in Nora's, so a mark here would mean that
    // his data had got in.
    await expectScheduleMark(app, 'honestDashboard', false);
  });

  test('no token is kept when the app ends before the terms are accepted', async () => {
    await follow(idris.id);
    await app.heading(TERMS).waitFor();
    // Starting again without the link, while the terms are open, stands for an app that ends in
    // the middle of the login.
    await app.restart(FORUM);
    await expectUser('Nora Whitcombe');
    await expectNoMagicLinkToken();
  });

  test('the link of another attendee replaces the login and the schedule', async () => {
    await follow(idris.id);
    await app.heading(TERMS).waitFor();
    await app.acceptTerms();
    await app.giveConsent();
    await expectUser('Idris Falade');
    // The two marks are checked as a pair: his has to arrive and hers has to go, or the schedules
    // would be mixed.
    await expectScheduleMark(app, 'honestDashboard', true);
    await expectScheduleMark(app, 'busNetwork', false);
    await expectNoMagicLinkToken();

    await follow(nora.id);
    // No terms are accepted on the way here: her link logs her in directly.
    await expectUser('Nora Whitcombe');
    await expectScheduleMark(app, 'busNetwork', true);
    await expectScheduleMark(app, 'honestDashboard', false);
  });

  test('the link opens an event for members that was never downloaded', async () => {
    // The attendee's ID is derived from the event, the kind of item and the name, so it needs no
    // lookup.
    await follow(createStableGuid('hearth-and-hull', 'attendee', 'Delia'), HEARTH_AND_HULL_ID);
    await expectUser('Delia Hawksworth');
  });
});

describe('login by single sign-on', () => {
  const choose = (name: string) => app.pressOnWebPage('link', name);

  test('a user who isn’t registered sees the error page of the service', async () => {
    // The next test doesn't restart the app, so it logs in to this event as well.
    await app.restart(`/production/events/${PIPPIN_DAYS_ID}`);
    await openLogin();
    await choose('Somebody else');
    await app.webPage().getByText('You could not be logged in').waitFor();
    await app.press('Close');
    await expectVisitor();
  });

  test('a user whom the service recognises is logged in', async () => {
    await openLogin();
    await choose('Hazel Brandvold');
    // The service's page needs a second step after the choice of a user before it hands over to
    // the app.
    await choose('Continue to the app');
    await expectUser('Hazel Brandvold');
  });
});
