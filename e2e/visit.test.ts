import { setTimeout as wait } from 'node:timers/promises';
import { FERNLIGHT_ID } from '../sandbox/events/fernlight/forum';
import { programme, type SessionKey } from '../sandbox/events/fernlight/programme';
import { eventsTestIds } from '../src/screens/events/testIds';
import { setUpApp } from './support/app';
import { setOffline } from './support/browser';
import { EVENT_DATABASE_PREFIX, readDatabases, SYSTEM_DATABASE } from './support/databases';
import { FERNLIGHT_TITLE, renameSession } from './support/fernlight';

const app = setUpApp();

const expectDescription = (key: SessionKey) =>
  app.page.getByText(programme[key].description).first().waitFor();

const readDatabase = async (name: string) =>
  (await readDatabases(app.page)).get(name) ?? new Map<string, string>();

/**
 * Number of announcements that every user receives. They aren't part of the download: the app loads them once the
 * event is open.
 */
const PUBLIC_ANNOUNCEMENT_COUNT = 4;

async function readEventWithAnnouncements(): Promise<Map<string, string>> {
  for (;;) {
    const documents = await readDatabase(`${EVENT_DATABASE_PREFIX}-production-${FERNLIGHT_ID}`);
    const announcements = [...documents.keys()].filter((id) => id.includes('::Announcement::'));
    if (announcements.length >= PUBLIC_ANNOUNCEMENT_COUNT) return documents;
    await wait(100);
  }
}

test('a visitor finds events of all environments, and downloads one', async () => {
  await app.heading('Find your event').waitFor();
  await app.searchEvents('wattentage');
  await app.eventCard('Wattentage').waitFor();
  expect(await app.eventCard('').count()).toBe(1);

  await app.askForEvent(FERNLIGHT_TITLE);
  await app.page.getByTestId(eventsTestIds.OPEN_BUTTON).waitFor();
  await app.press('Clear search');
  await app.page.getByRole('searchbox').blur();
  await app.heading('My Events').waitFor();
  app.downloaded.add(FERNLIGHT_TITLE);
});

test('an event shows a welcome while it loads, then its guide', async () => {
  await app.waitForBriefText(`Welcome to ${FERNLIGHT_TITLE}`, () =>
    app.downloadedEventCard(FERNLIGHT_TITLE).click(),
  );
  await app.openTab('home');
  await app.heading(FERNLIGHT_TITLE).waitFor();
  await app.heading('Featured Sessions').waitFor();
});

test('an open session shows changes at once, also after a return from the background', async () => {
  await app.openTab('schedule');
  await app.sessionRow(programme.busNetwork.name).click();
  await app.heading(programme.busNetwork.name).waitFor();
  await expectDescription('busNetwork');

  await renameSession('busNetwork', 'A bus network on one napkin');
  await app.heading('A bus network on one napkin').waitFor();

  await app.setForeground(false);
  await renameSession('busNetwork', 'No bus network');
  await app.setForeground(true);
  await app.heading('No bus network').waitFor();
});

test('sessions are available offline, also after a restart, and are updated once the phone is back online', async () => {
  await setOffline(app.phone, true);
  await app.page.goBack();
  await app.sessionRow(programme.landTrusts.name).click();
  await expectDescription('landTrusts');
  await renameSession('landTrusts', 'Land for rent');

  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
  await app.openTab('schedule');
  await app.sessionRow(programme.landTrusts.name).click();
  await expectDescription('landTrusts');

  await setOffline(app.phone, false);
  await app.heading('Land for rent').waitFor();
});

test('the last event opens again after the system has ended the app in the background', async () => {
  await app.setForeground(false);
  const isRemembered = async () =>
    (await readDatabase(SYSTEM_DATABASE)).get('tarnel-app::AppState::1')?.includes(FERNLIGHT_ID);
  while (!(await isRemembered())) await wait(100);
  await app.restart();
  await app.openTab('home');
  await app.heading(FERNLIGHT_TITLE).waitFor();
});

test('a deleted event can be downloaded again', async () => {
  const before = await readEventWithAnnouncements();
  await app.openTab('profile');
  await app.press('Exit event');
  await app.press('Delete event');
  await app.page.getByTestId(eventsTestIds.DELETE_ALERT_OK).click();
  await app.heading('Find your event').waitFor();
  app.downloaded.clear();
  await app.openEvent(FERNLIGHT_TITLE);
  const after = await readEventWithAnnouncements();
  expect([...after.keys()].sort()).toEqual([...before.keys()].sort());
  // Each download of an event stores a new `deviceId`.
  const ownRecord = `production::tarnel-data-service::EventReplicationConfig::${FERNLIGHT_ID}`;
  expect(after.get(ownRecord)).not.toBe(before.get(ownRecord));
});
