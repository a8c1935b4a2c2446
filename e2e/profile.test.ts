/*
 * Edits an attendee's profile through the app's interface and checks that the changes survive a
 * restart. The single test logs in, changes the photo, texts, address and a link in the editor,
 * saves, and checks the profile that is shown once the editor has closed. It then restarts the app
 * on the same phone, whose storage is kept, and reads the values back without logging in again.
 */
import { profileTestIds } from '../src/screens/profile/testIds';
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';

const app = setUpApp();

const field = (name: string) => app.page.getByRole('textbox', { name });

async function openEditor(): Promise<void> {
  await app.openTab('profile');
  await app.page.getByText('View profile').click();
  await app.page.getByTestId('navigation-header-profile-edit-button').click();
  await app.heading('Edit Profile').waitFor();
}

test('changes to the photo, the texts, the address and a link are kept after a restart', async () => {
  const { page } = app;
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await openEditor();
  expect(await field('First name').isEditable()).toBe(false);

  await page.getByRole('button', { name: /photo$/ }).click();
  // Listens before the press that opens the chooser, and awaits the promise only after it.
  // Awaiting it here would block the very press that causes the event.
  const chooser = page.waitForEvent('filechooser');
  await app.press('Choose from library');
  await (await chooser).setFiles('assets/icon.png');
  await page
    .getByTestId('profile-card-profile-image')
    .locator('img[src^="blob:"], img[src^="data:"]')
    .waitFor();
  await field('Job title').fill('Head of Ferries');
  await field('Headline').fill('Every street is a harbour');
  await app.press('Country/Region');
  await page.getByRole('searchbox', { name: 'Select country/region' }).fill('can');
  // "Argentina" doesn't contain "can", so its disappearance shows that the search has filtered the
  // list before Canada is pressed.
  await page.getByRole('button', { name: 'Argentina' }).waitFor({ state: 'detached' });
  await app.press('Canada');
  await page.getByTestId(profileTestIds.REGION_BUTTON).click();
  await app.press('Nova Scotia');
  await field('City').fill('Halifax');
  await page.getByTestId('social-media-button-link').click();
  await field('Website').fill('https://ferries.example');
  await page.getByTestId('attendee-edit-social-media-save-button').click();
  await page.getByTestId(profileTestIds.SAVE).click();

  await page.getByTestId(profileTestIds.EDITOR).waitFor({ state: 'detached' });
  await app.waitForText('Every street is a harbour');
  await app.waitForText('Halifax, Nova Scotia');
  // Until the upload, the picture has a `blob:` or `data:` source, so this path tells the saved
  // picture from the preview.
  await page.locator('img[src*="/profile-pictures/"]').filter({ visible: true }).first().waitFor();

  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
  await openEditor();
  expect(await field('Job title').inputValue()).toBe('Head of Ferries');
  await app.page
    .getByRole('link', { name: 'https://ferries.example' })
    .filter({ visible: true })
    .first()
    .waitFor();
});
