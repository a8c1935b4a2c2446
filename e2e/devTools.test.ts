import { FERNLIGHT_ID } from '../sandbox/events/fernlight/forum';
import { setUpApp } from './support/app';

const app = setUpApp();

const see = (text: string | RegExp) => app.page.getByText(text).filter({ visible: true }).first().waitFor();

it('opens the checks of an event, which pass on its data and say what is missing', async () => {
  await app.restart(`/production/events/${FERNLIGHT_ID}/guide`);
  await app.heading('Featured Sessions').waitFor();
  await app.restart('/devtools/databases');
  await see('Download Status: DOWNLOADED');
  await app.press('Local Tests');
  const run = (name: string) => app.page.getByTestId(name).getByRole('button').click();
  for (const entity of [
    'Speaker',
    'Session',
    'Featured Discussion',
    'Exhibitor',
    'Event',
    'EventMobileSettings',
    'AppConfig',
    'Game',
  ]) {
    await run(`${entity} Resolver`);
    await app.page.getByTestId(`${entity} Resolver`).getByText('Status: passed').waitFor();
  }
  await run('Profile Resolver');
  await see('Could not lookup data in db');
});

it('keeps a set date over a restart', async () => {
  const automatic = (checked: boolean) =>
    app.page.getByRole('switch', { name: 'Set Automatically', checked });
  await app.restart('/devtools/configs');
  await automatic(true).click();
  await automatic(false).waitFor();
  await app.restart('/devtools/configs');
  await automatic(false).waitFor();
});
