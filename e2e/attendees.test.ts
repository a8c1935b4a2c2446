/*
 * Filters the list of attendees by an interest and checks that the choice survives a restart of
 * the app.
 */
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { FORUM_ADDRESS } from './tour/stop';

const app = setUpApp();

const visibleText = (text: string) =>
  app.page.getByText(text, { exact: true }).filter({ visible: true }).last();

test('the list of attendees can be filtered, and keeps its filter after a restart', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await app.restart(`${FORUM_ADDRESS}/guide/attendees`);
  await visibleText('Aiko Brandsma').waitFor();

  await visibleText('I care most about').click();
  await visibleText('Climate').click();
  await visibleText('View attendees').click();
  await visibleText('I care most about (1)').waitFor();
  // Aiko doesn't have the chosen interest, so her absence shows that the filter works.
  await visibleText('Aiko Brandsma').waitFor({ state: 'hidden' });

  await app.restart(`${FORUM_ADDRESS}/guide/attendees`);
  await visibleText('I care most about (1)').waitFor();
  await visibleText('Yara Mansouri').click();
  await app.heading('Yara Mansouri').waitFor();
  await visibleText('Climate').waitFor();
});
