import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { FORUM_PATH } from './tour/stop';

const app = setUpApp();

const see = (text: string) => app.page.getByText(text, { exact: true }).filter({ visible: true }).last();

it('filters the directory, keeps the filter through a restart, and opens a profile', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await app.restart(`${FORUM_PATH}/guide/attendees`);
  await see('Aiko Brandsma').waitFor();

  await see('I care most about').click();
  await see('Climate').click();
  await see('View attendees').click();
  await see('I care most about (1)').waitFor();
  await see('Aiko Brandsma').waitFor({ state: 'hidden' });

  await app.restart(`${FORUM_PATH}/guide/attendees`);
  await see('I care most about (1)').waitFor();
  await see('Yara Mansouri').click();
  await app.heading('Yara Mansouri').waitFor();
  await see('Climate').waitFor();
});
