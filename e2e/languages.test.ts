import { setUpApp } from './support/app';

const app = setUpApp();

test("speaks the phone's language outside events, and inside one a language that the event offers", async () => {
  await app.setLanguage('it-CH');
  await app.restart();
  await app.page.getByText('Trova il tuo evento').waitFor();

  await app.openEvent('Wattentage');
  await app.openTab('more');
  await app.page.getByText('Über dieses Event').waitFor();
  await app.page.getByText('Drei Tage zwischen Ebbe und Flut').filter({ visible: true }).first().waitFor();
});
