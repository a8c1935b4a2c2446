/*
 * Walks through the onboarding of an event, going back after the photo and after the headline to
 * check that both are still there.
 */
import { FERNLIGHT_ID } from '../sandbox/events/fernlight/forum';
import { setUpApp } from './support/app';

const app = setUpApp();

test('each step of the onboarding keeps its input when the user goes back and forth', async () => {
  await app.restart(`/production/events/${FERNLIGHT_ID}/onboarding/step0`);
  const { page } = app;
  await app.press('Set up profile');
  await app.press('Add photo');
  // The wait for the file chooser has to begin before the press that opens it, or the event could
  // be missed.
  const chooser = page.waitForEvent('filechooser');
  await app.press('Choose from library');
  await (await chooser).setFiles('assets/icon.png');
  await app.heading('Keep this photo?').waitFor();

  await app.press('Next');
  await app.heading('Tell others about yourself').waitFor();
  await app.press('Back');
  await app.heading('Keep this photo?').waitFor();
  // The first press leaves the photo and the second leaves the step after it, which brings up the
  // headline.
  await app.press('Next');
  await app.press('Next');
  const headline = page.getByLabel('Headline');
  await headline.fill('x'.repeat(200));
  await app.press('Next');
  await app.press('Back');
  expect(await headline.inputValue()).toHaveLength(200);

  await app.press('Next');
  await app.press('Done');
  await app.openTab('home');
});
