import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { openExhibitorList } from './support/steps';
import { FORUM_PATH } from './tour/stop';

const app = setUpApp();

const see = (text: string) => app.page.getByText(text, { exact: true }).filter({ visible: true }).last();

it('filters the exhibitors, keeps the filter through a restart, and writes to one', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await app.restart(`${FORUM_PATH}/guide/exhibitors`);
  await openExhibitorList(app);
  await see('Bees in Residence').waitFor();

  for (const text of ['Filter', 'Sponsorship level', 'Canopy Partner', 'All filters', 'What you can get']) {
    await see(text).click();
  }
  await see('Spare parts').click();
  await see('View exhibitors').click();
  await see('Filter (2)').waitFor();
  await see('Civic Toolshed').waitFor({ state: 'hidden' });

  await app.restart(`${FORUM_PATH}/guide/exhibitors`);
  await openExhibitorList(app);
  await see('Filter (2)').waitFor();
  await app.page
    .getByRole('button', { name: /^Spoke & Sons/ })
    .last()
    .click();
  await see('Schedule appointment').waitFor();
  await app.page.getByRole('button', { name: /^Contact us/ }).click();
  await app.page.getByRole('textbox').fill('Do you lend bikes?');
  await see('Send').click();
  await see('Message sent!').waitFor();
});

it('begins another order at its top', async () => {
  await app.restart(`${FORUM_PATH}/guide/exhibitors`);
  await openExhibitorList(app);
  await app.press('Clear filters');
  await see('Bees in Residence').hover();
  await app.page.mouse.wheel(0, 900);
  await see('Bees in Residence').waitFor({ state: 'hidden' });
  await app.press('Sort');
  await see('Location').click();
  await see('Spoke & Sons').waitFor();
});
