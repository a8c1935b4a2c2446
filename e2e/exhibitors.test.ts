/*
 * Follows an attendee through the list of exhibitors: filtering it, finding the filter again after
 * a restart, sending a message from an exhibitor's page, and sorting. The second test continues
 * with the login and the filter that the first one leaves behind.
 */
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { openExhibitorList } from './support/steps';
import { FORUM_ADDRESS } from './tour/stop';

const app = setUpApp();

/**
 * Takes the last visible match, because the same text can occur more than once on the page, also
 * in hidden elements.
 */
const visibleText = (text: string) =>
  app.page.getByText(text, { exact: true }).filter({ visible: true }).last();

test('the list of exhibitors keeps its filter after a restart, and leads to a contact form', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await app.restart(`${FORUM_ADDRESS}/guide/exhibitors`);
  await openExhibitorList(app);
  await visibleText('Bees in Residence').waitFor();

  // The order matters, since a text may only appear after the click before it. "Canopy Partner"
  // and, below, "Spare parts" are the two choices that "Filter (2)" counts.
  for (const text of ['Filter', 'Sponsorship level', 'Canopy Partner', 'All filters', 'What you can get']) {
    await visibleText(text).click();
  }
  await visibleText('Spare parts').click();
  await visibleText('View exhibitors').click();
  await visibleText('Filter (2)').waitFor();
  await visibleText('Civic Toolshed').waitFor({ state: 'hidden' });

  await app.restart(`${FORUM_ADDRESS}/guide/exhibitors`);
  await openExhibitorList(app);
  await visibleText('Filter (2)').waitFor();
  await app.page
    .getByRole('button', { name: /^Spoke & Sons/ })
    .last()
    .click();
  await visibleText('Schedule appointment').waitFor();
  await app.page.getByRole('button', { name: /^Contact us/ }).click();
  await app.page.getByRole('textbox').fill('Do you lend bikes?');
  await visibleText('Send').click();
  await visibleText('Message sent!').waitFor();
});

test('the list of exhibitors scrolls to its top when it is sorted', async () => {
  await app.restart(`${FORUM_ADDRESS}/guide/exhibitors`);
  await openExhibitorList(app);
  // The filter outlives a restart, so it has to be cleared before the whole list can be scrolled.
  await app.press('Clear filters');
  // The wheel scrolls what is under the mouse, so the mouse is moved onto the list first.
  await visibleText('Bees in Residence').hover();
  await app.page.mouse.wheel(0, 900);
  await visibleText('Bees in Residence').waitFor({ state: 'hidden' });
  await app.press('Sort');
  await visibleText('Location').click();
  await visibleText('Spoke & Sons').waitFor();
});
