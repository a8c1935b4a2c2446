/*
 * Sorts the speakers by last name, searches them, and follows a result to the speaker's page.
 */
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE } from './support/fernlight';

const app = setUpApp();

/**
 * Without `exact`, "Last name" would also match "Sorted by last name", since Playwright otherwise
 * ignores case and accepts parts of a text.
 */
const visibleText = (text: string) =>
  app.page.getByText(text, { exact: true }).filter({ visible: true }).last();

test('speakers can be sorted and searched, and their pages show their sessions', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await app.openTab('more');
  await app.press('Speakers');
  await visibleText('Tomas Lindqvist').waitFor();

  await app.press('Sort');
  await visibleText('Last name').click();
  await visibleText('Sorted by last name').waitFor();
  await visibleText('Asantewaa, Daniel').waitFor();
  await app.press('Search speakers');
  // The term isn't part of the speaker's name, so the search has to cover more than names.
  await app.page.getByPlaceholder('Search speakers').fill('shadeworks');
  await visibleText('Asantewaa, Daniel').waitFor({ state: 'hidden' });
  await visibleText('Haddadi, Leïla').click();

  await visibleText('Dr. Leïla Haddadi').waitFor();
  await visibleText('Sessions').waitFor();
});
