/*
 * Checks how events are found and listed: by a search, by an access code, and in a branded app.
 * The tests share one app and its downloads, so the event opened by its code in the second test is
 * the downloaded one that the branded app lists later. The sandbox makes the search service fail,
 * while `setOffline` cuts off the phone itself.
 */
import { eventsTestIds } from '../src/screens/events/testIds';
import { setUpApp } from './support/app';
import { setOffline } from './support/browser';
import { sandbox } from './support/sandbox';

const app = setUpApp();

const button = (title: string, testId: string) => app.eventCard(title).getByTestId(testId);

async function searchFully(term: string): Promise<void> {
  await app.searchEvents(term);
  await app.page.keyboard.press('Enter');
}

test('a failed search shows an error, and is repeated once the phone is back online', async () => {
  await searchFully('zeppelin');
  await app.heading('No events found').waitFor();

  await sandbox.fail('event-search', 429);
  await searchFully('pippin');
  await app.heading('Something went wrong').waitFor();

  await setOffline(app.phone, true);
  await app.page.getByTestId('offline-snackbar').waitFor();
  // The service is restored while the phone is still offline. The test doesn't search again, so
  // the card can only come from a search that the app repeats by itself once it is online.
  await sandbox.restoreAll();
  await setOffline(app.phone, false);
  await app.eventCard('Pippin Days').waitFor();
});

test('an event that was found by its access code doesn’t ask for it again', async () => {
  await app.askForEvent('Nightjar Reading Weekend', 'NIGHTJAR');
  await button('Nightjar', eventsTestIds.OPEN_BUTTON).waitFor();
});

describe('a branded app', () => {
  beforeAll(async () => {
    // The flag is kept in the page's storage, and the restart makes the app start with it.
    await app.page.evaluate(`localStorage.setItem('isDefaultApp', 'false')`);
    await app.restart();
  });

  it("lists its organiser's events and the downloaded ones, and says that a search finds more", async () => {
    await button('Pippin Days', eventsTestIds.DOWNLOAD_BUTTON).waitFor();
    await button('Nightjar', eventsTestIds.OPEN_BUTTON).waitFor();
    await app.page.getByTestId(eventsTestIds.HIDDEN_EVENTS_ACTION).click();
    await app.page.getByTestId(eventsTestIds.HIDDEN_EVENTS).waitFor({ state: 'detached' });
  });

  it("lists a downloaded event once, and keeps its organiser's events when the service fails", async () => {
    await button('Pippin Days', eventsTestIds.DOWNLOAD_BUTTON).click();
    await button('Pippin Days', eventsTestIds.OPEN_BUTTON).waitFor();

    // Cut after the download, so the card that returns with a download button after the deletion
    // doesn't depend on a working search.
    await sandbox.cut('event-search');
    await app.eventCard('Pippin Days').getByRole('button', { name: 'Delete event' }).click();
    await app.page.getByTestId(eventsTestIds.DELETE_ALERT_OK).click();
    await app.page.getByTestId(eventsTestIds.DELETE_ALERT_OK).waitFor({ state: 'detached' });
    await button('Pippin Days', eventsTestIds.DOWNLOAD_BUTTON).waitFor();
  });
});
