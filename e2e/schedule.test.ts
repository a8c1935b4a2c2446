import { programme } from '../sandbox/events/fernlight/programme';
import { setUpApp } from './support/app';
import { setOffline } from './support/browser';
import { TITLE } from './support/fernlight';
import { searchSchedule } from './support/steps';

const app = setUpApp();

const { busNetwork } = programme;
const press = (testId: string) => app.page.getByTestId(testId).click();

it('narrows all sessions with the filters of two groups, and keeps them over a restart', async () => {
  await app.openEvent(TITLE);
  await app.openAllSessions();
  await app.sessionRow(busNetwork.name).waitFor();

  await press('chip-other');
  await press('menu-test-parent-item-Format');
  await press('Social-container');
  await app.press('Back to all filters');
  await press('menu-test-parent-item-Location');
  await press('Courtyard-container');
  await app.press('Go to results');
  await app.page.getByText('Filter (2)').waitFor();
  await app.sessionRow(busNetwork.name).waitFor({ state: 'detached' });

  await app.restart();
  await app.openEvent(TITLE);
  await app.openAllSessions();
  await app.page.getByText('Filter (2)').waitFor();
  await app.press('Clear filters');
  await app.sessionRow(busNetwork.name).waitFor();
});

it('finds a session without a network, and opens it', async () => {
  await setOffline(app.phone, true);
  await app.press('Search');
  await searchSchedule(app, 'bus net');
  await app.sessionRow(busNetwork.name).click();
  await app.heading(busNetwork.name).waitFor();
});
