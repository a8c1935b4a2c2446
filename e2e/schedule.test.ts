/*
 * Tests the filters, the scroll position and the offline search of the schedule. The tests share
 * one app and build on each other: the first downloads the event and ends on the unfiltered list
 * of all sessions, where the second begins.
 */
import { programme } from '../sandbox/events/fernlight/programme';
import { setUpApp } from './support/app';
import { setOffline } from './support/browser';
import { FERNLIGHT_TITLE } from './support/fernlight';
import { searchSchedule } from './support/steps';

const app = setUpApp();

const { busNetwork, buyingWell } = programme;
const press = (testId: string) => app.page.getByTestId(testId).click();

test('sessions can be filtered by two groups, and stay filtered after a restart', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await app.openAllSessions();
  await app.sessionRow(busNetwork.name).waitFor();

  await press('chip-other');
  await press('menu-test-parent-item-Format');
  await press('Social-container');
  await app.press('Back to all filters');
  await press('menu-test-parent-item-Location');
  await press('Courtyard-container');
  await app.press('Go to results');
  // The number counts the chosen values of both groups: Social from Format and Courtyard from
  // Location.
  await app.page.getByText('Filter (2)').waitFor();
  await app.sessionRow(busNetwork.name).waitFor({ state: 'detached' });

  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
  await app.openAllSessions();
  await app.page.getByText('Filter (2)').waitFor();
  await app.press('Clear filters');
  await app.sessionRow(busNetwork.name).waitFor();
});

test('the list of sessions keeps its scroll position while other screens cover it', async () => {
  const row = app.sessionRow(busNetwork.name);
  const days = app.page.getByTestId('SessionList-SectionHeader');
  const firstDay = await days.first().textContent();
  // The DOM's own method moves the row to the top even if it is already visible, where
  // Playwright's `scrollIntoViewIfNeeded` would do nothing.
  await row.evaluate((element) => element.scrollIntoView());
  const position = await row.boundingBox();

  await app.press('Search');
  await searchSchedule(app, buyingWell.name);
  await app.sessionRow(buyingWell.name).click();
  await app.heading(buyingWell.name).waitFor();
  await app.openTab('schedule');
  await row.waitFor();
  expect(await row.boundingBox()).toEqual(position);
  expect(await days.last().textContent()).toBe(firstDay);
});

test('a session can be found and opened offline', async () => {
  // Nothing switches the network on again, so a test added below this one would run offline too.
  await setOffline(app.phone, true);
  await app.press('Search');
  await searchSchedule(app, 'bus net');
  await app.sessionRow(busNetwork.name).click();
  await app.heading(busNetwork.name).waitFor();
});
