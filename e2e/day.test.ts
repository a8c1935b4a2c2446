// One attendee's day, from the first start of the app to the logout. Every screen is opened by touch, none by its
// path.
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { checkInCode } from '../sandbox/services/checkIn';
import { mapTestIds } from '../src/screens/maps/testIds';
import { sessionTestIds } from '../src/screens/session/testIds';
import { setUpApp } from './support/app';
import { setOffline } from './support/browser';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';
import {
  answerPoll,
  askQuestion,
  checkInWithCode,
  inviteToConnect,
  openAnnouncements,
  openExhibitorList,
  pollCard,
  questionCard,
  searchSchedule,
  sendMessage,
} from './support/steps';

const app = setUpApp();

const { buyingWell, mondayPlan, schoolStreets } = programme;
const QUESTION = 'Who waters the planters in August?';
const BOOTH = 'Bees in Residence';

const touch = (testId: string) => app.page.getByTestId(testId).click();

/**
 * Needs the open search of the schedule, and ends on the session's page. Going back from there
 * leads to the search again, which is how one test prepares the next.
 */
async function findSession({ name }: { name: string }): Promise<void> {
  await searchSchedule(app, name);
  await app.sessionRow(name).click();
  await app.heading(name).waitFor();
}

/**
 * Works from a screen with a link to the plan, such as a session or a booth, and returns to it.
 */
async function findOnFloorPlan(place: string): Promise<void> {
  await app.press('View on floor plan');
  await app.page.getByTestId(`${mapTestIds.MAP}-modal-name`).getByText(place).waitFor();
  await app.goBack();
}

test('the attendee finds the event and logs in', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await app.heading('Featured Sessions').waitFor();
  await logInAs(app, nora);
});

test('the attendee adds a session to the schedule and finds its room', async () => {
  await app.openAllSessions();
  await app.press('Search');
  await findSession(buyingWell);
  await app.press('Add session');
  // The changed button shows that the session was added. The tests of the offline schedule and of
  // the logout come back to this session.
  await app.waitForText('Remove session');
  await findOnFloorPlan('Studio Moss');
  // Back to the search, where the next test looks for its session.
  await app.goBack();
});

test('the attendee checks in to a workshop', async () => {
  const workshopId = fernlightId('session', 'mondayPlan');
  // The workshop is tomorrow. With a check-in that opens three days before, the test passes at any time of day.
  await sandbox.changeCheckIn(FERNLIGHT_ID, workshopId, { minutesBeforeStart: 3 * 24 * 60 });
  await findSession(mondayPlan);
  await checkInWithCode(app, checkInCode(workshopId));
  // Waits for the enabled button: the check-in is what makes the survey available.
  await app.page.getByRole('button', { name: 'Survey', disabled: false }).waitFor();
  await app.goBack();
});

test('the attendee asks a question, which the moderator approves', async () => {
  await findSession(schoolStreets);
  await touch(sessionTestIds.LIVE_QA_CARD);
  await askQuestion(app, QUESTION);
  await app.waitForText('Your question has been submitted for approval.');
  await sandbox.moderateQuestion(schoolStreets.name, QUESTION, 'approved');
  // The card is awaited after the approval: until then, the question is merely submitted.
  await questionCard(app, QUESTION).getByText('You asked this question').waitFor();
  await app.goBack();
});

test('the attendee votes in a poll', async () => {
  // Starts on the page of the session from the test before, to which its last step returned.
  await touch(sessionTestIds.LIVE_POLLING_CARD);
  await app.press('Your school run');
  await answerPoll(pollCard(app, 'How did you get to school'), 'By bike');
  await app.waitForText('23.8%');
});

test('the attendee invites another one to connect', async () => {
  await app.openTab('community');
  await app.press('View attendees');
  // The button's name goes on after the attendee's name, so the pattern fixes its beginning alone.
  await app.page.getByRole('button', { name: /^Aiko Brandsma/ }).click();
  await inviteToConnect(app);
});

test('the attendee replies to a message', async () => {
  await app.openTab('profile');
  await app.press('Messages');
  await app.press('Finn Rasmusen');
  await sendMessage(app, 'See you there!');
  await app.goBack();
  // The list shows the last message beside the name, so the reply must appear there too.
  await app.page.getByRole('button', { name: /^Finn Rasmusen.*See you there!/ }).waitFor();
  await app.goBack();
});

test('the attendee receives an announcement', async () => {
  // The list is open before the announcement is made, so the announcement has to arrive without a
  // reload.
  await openAnnouncements(app);
  await sandbox.announce(FERNLIGHT_ID, { title: 'Lunch', body: 'Lunch is served at the long table.' });
  await app.waitForText('Lunch is served at the long table.');
  await app.goBack();
});

test('the schedule and the exhibitors are available offline', async () => {
  // The phone stays offline until the next test.
  await setOffline(app.phone, true);
  await app.waitForText("Looks like you're offline");
  await app.openTab('schedule');
  // The second press returns to the tab's first screen.
  await app.openTab('schedule');
  await app.press('Search');
  await searchSchedule(app, buyingWell.name);
  // A button for removal shows that the session added earlier is stored on the phone.
  await app.page.getByRole('button', { name: `Remove ${buyingWell.name} from schedule` }).waitFor();

  await app.openTab('more');
  await app.press('Exhibitors');
  await openExhibitorList(app);
  // This visit earns points later, although it happens offline.
  await app.press(BOOTH);
  await app.waitForText('Exhibitor, Stand 22');
});

test('an announcement made while the phone was offline appears once it is back online', async () => {
  // The sandbox is called from the test and not from the phone, so this works while the phone is
  // offline.
  await sandbox.announce(FERNLIGHT_ID, { title: 'Honey', body: 'There is honey to taste at stand 22.' });
  await setOffline(app.phone, false);
  // The booth is still open from the test before.
  await findOnFloorPlan(BOOTH);
  await app.openTab('more');
  await openAnnouncements(app);
  await app.waitForText('There is honey to taste at stand 22.');
  await app.goBack();
});

test('the question, the vote and the visit to a booth have earned points', async () => {
  await app.openTab('more');
  await app.press('Game Center');
  // 180 points from before, 25 for the question, and 10 each for the vote and the booth.
  await app.waitForText('225 points earned');
  await touch('gamecenter-leaders-tab');
  // The texts of neighbouring elements are joined without a space.
  await app.page.getByTestId('leaders-list-item').filter({ hasText: 'Nora Whitcombe225 points' }).waitFor();
});

test('the attendee changes to a language that the organiser has just added, and back', async () => {
  await sandbox.addLanguage(FERNLIGHT_ID, {
    localeId: 1031,
    cultureCode: 'de-DE',
    languageName: 'German',
    languageCountry: 'German (Germany)',
  });
  await app.openTab('profile');
  await app.press('Settings');
  await app.press('Language');
  // With two languages, the unchecked radio button is the other one. The same step therefore leads
  // to German first, and back to English the second time.
  await app.page.getByRole('radio', { checked: false }).click();
  await app.heading('Sprache').waitFor();
  await app.page.getByRole('radio', { checked: false }).click();
  await app.heading('Language').waitFor();
});

test('the next user doesn’t see the attendee’s schedule after the logout', async () => {
  await app.logOut();
  await app.openTab('schedule');
  await app.press('Search');
  // The session that the attendee added must be offered for adding again.
  await findSession(buyingWell);
  await app.waitForText('Add session');
});
