/*
 * Checks the guide, the home screen of an event, as a visitor, as an attendee, before and after
 * the event, and offline. The tests share one app and run in order: the login of the second test
 * is needed by the third, and the last one relies on what the phone has stored by then. Changes to
 * the event go through the sandbox and must reach the guide without a restart.
 */
import { FERNLIGHT_ID, fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { guideTestIds } from '../src/components/eventGuide/testIds';
import { setUpApp } from './support/app';
import { setOffline } from './support/browser';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { sandbox } from './support/sandbox';

const app = setUpApp();

const featured = () => app.page.getByTestId(guideTestIds.SESSIONS);

test('a visitor opens a featured session and returns to the guide', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  const name = await featured().getByTestId(`${guideTestIds.FEATURED_SESSION}-title`).first().textContent();
  // Which session comes first depends on the time of day, so the name is read from the screen and
  // looked up in the programme. An unknown name gives `undefined`, which fails the match.
  expect(Object.values(programme).find((session) => session.name === name)).toMatchObject({
    isFeatured: true,
  });
  await featured().getByTestId(guideTestIds.FEATURED_SESSION).first().click();
  await app
    .heading(name ?? '')
    .first()
    .waitFor();
  await app.page.goBack();
  await featured().waitFor();
});

test('the guide shows the attendee’s appointments, game and surveys after the login', async () => {
  await logInAs(app, nora);
  await app.openTab('home');
  await app.heading('New appointments').waitFor();
  await app.page.getByText(/^Keep playing Lanterns/).waitFor();
  await app.press('Take survey');
  await app.heading('Surveys').waitFor();
});

test('an attendee adds a featured session to the schedule and removes it again', async () => {
  // Leaves the surveys that the test before has opened.
  await app.page.goBack();
  // With one featured session fewer before it, `playWithoutFence` is among the first three at any time of day.
  await sandbox.changeSession(FERNLIGHT_ID, fernlightId('session', 'schoolStreets'), {
    isFeaturedSession: false,
  });
  // The action is part of the test id, so waiting for the other button proves that the session was
  // added or removed.
  const button = (action: 'add' | 'remove') =>
    featured().getByTestId(
      `${guideTestIds.FEATURED_SESSION}-${programme.playWithoutFence.name}-button-${action}`,
    );
  await button('add').click();
  await button('remove').waitFor();
  await featured()
    .getByRole('button', { name: new RegExp(`^${programme.playWithoutFence.name}`) })
    .click();
  await app.page.getByText('Remove session').waitFor();
  await app.page.goBack();
  // Removed in the guide and not on the session's page, which also shows that the guide still
  // knows the session as added after the way back.
  await button('remove').click();
  await button('add').waitFor();
});

test('the guide counts down to the event, and says when it is over', async () => {
  // The years are far enough from today to keep the event in the future first and in the past
  // afterwards, whenever the test runs.
  await sandbox.changeEvent(FERNLIGHT_ID, {
    startDate: '2099-05-01T08:00:00Z',
    endDate: '2099-05-02T16:00:00Z',
  });
  await app.page.getByText('Starts in').waitFor();
  await sandbox.changeEvent(FERNLIGHT_ID, {
    startDate: '2020-05-01T08:00:00Z',
    endDate: '2020-05-02T16:00:00Z',
  });
  await app.page.getByText('This is a past event').waitFor();
});

test('the guide is available offline after a restart', async () => {
  // Offline before the restart, so whatever the guide shows comes from the phone. The phone stays
  // offline, so a test that needs the services can't follow this one.
  await setOffline(app.phone, true);
  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
  await featured().waitFor();
  await app.heading('Featured Speakers').waitFor();
  await app.page.getByTestId(guideTestIds.DISCUSSION).waitFor();
});
