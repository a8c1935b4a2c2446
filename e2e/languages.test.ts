/*
 * Starts the app on a phone set to Swiss Italian: the first screen must be Italian, but the event
 * "Wattentage" and its More tab German.
 */
import { setUpApp } from './support/app';

const app = setUpApp();

test("the app uses the phone's language, except in an event that doesn't offer it", async () => {
  await app.setLanguage('it-CH');
  await app.restart();
  await app.page.getByText('Trova il tuo evento').waitFor();

  await app.openEvent('Wattentage');
  await app.openTab('more');
  await app.page.getByText('Über dieses Event').waitFor();
  await app.page.getByText('Drei Tage zwischen Ebbe und Flut').filter({ visible: true }).first().waitFor();
});
