import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE } from './support/fernlight';

const app = setUpApp();

const see = (text: string) => app.page.getByText(text, { exact: true }).filter({ visible: true }).last();

it('sorts and searches the speakers, and goes from one to her sessions', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await app.openTab('more');
  await app.press('Speakers');
  await see('Tomas Lindqvist').waitFor();

  await app.press('Sort');
  await see('Last name').click();
  await see('Sorted by last name').waitFor();
  await see('Asantewaa, Daniel').waitFor();
  await app.press('Search speakers');
  await app.page.getByPlaceholder('Search speakers').fill('shadeworks');
  await see('Asantewaa, Daniel').waitFor({ state: 'hidden' });
  await see('Haddadi, Leïla').click();

  await see('Dr. Leïla Haddadi').waitFor();
  await see('Sessions').waitFor();
});
