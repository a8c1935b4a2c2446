/*
 * Checks the developer tools: their code is evaluated late, an event's local tests pass, and a
 * date set by hand is stored. The first test reads the browser's coverage of the bundle, the
 * others work through the screens.
 */
import { setUpApp } from './support/app';
import { logInAs, nora } from './support/fernlight';
import { FORUM_ADDRESS } from './tour/stop';

const app = setUpApp();

test('the code of the developer tools runs only once they are opened', async () => {
  const { page } = app;
  /** Starts the app at the path, and returns those of the texts whose modules have been evaluated. */
  async function evaluatedAt(path: string, shown: string, texts: string[]) {
    // Starts before the page loads, so that modules evaluated during the start are counted.
    await page.coverage.startJSCoverage();
    await page.goto(path);
    await app.waitForText(shown);
    const scripts = await page.coverage.stopJSCoverage();
    // Metro wraps each module's function in a call of `__d(`. A function that starts right after
    // that text is thus a whole module, its first range spans all of it, and a count above zero
    // means that the module was evaluated.
    const modules = scripts.flatMap(({ source = '', functions }) =>
      functions
        .flatMap(({ ranges }) => ranges.slice(0, 1))
        .filter(({ count, startOffset }) => count > 0 && source.endsWith('__d(', startOffset))
        .map(({ startOffset, endOffset }) => source.slice(startOffset, endOffset)),
    );
    return texts.filter((text) => modules.some((code) => code.includes(text)));
  }
  const texts = ['Couchbase Docs List', 'Enable Group Messaging', 'Run Test', 'tabs with badge', 'base0B'];
  expect(await evaluatedAt(`${FORUM_ADDRESS}/guide`, 'Featured Sessions', texts)).toEqual([]);
  // On the first screen of the tools, the first two texts are evaluated. The other three belong to
  // modules that must still wait.
  expect(await evaluatedAt('/devtools/home', 'Device Id', texts)).toEqual(texts.slice(0, 2));
}, 240_000);

test('all local tests of an event pass for an attendee who plays the game', async () => {
  await app.restart(`${FORUM_ADDRESS}/guide`);
  await logInAs(app, nora);
  await app.restart('/devtools/databases');
  await app.waitForText('Download Status: DOWNLOADED');
  await app.press('Local Tests');
  await app.waitForText('Profile API Fallback');
  const buttons = await app.page.getByRole('button', { name: 'Run Test' }).all();
  expect(buttons).toHaveLength(14);
  for (const [index, button] of buttons.entries()) {
    await button.click();
    // Counts from zero: after the third button, index 2, three tests must have passed.
    await app.page.getByText('Status: passed').nth(index).waitFor();
  }
}, 240_000);

test('a date that is set by hand is kept after a restart', async () => {
  const automatic = (checked: boolean) =>
    app.page.getByRole('switch', { name: 'Set Automatically', checked });
  await app.restart('/devtools/configs');
  await automatic(true).click();
  await automatic(false).waitFor();
  await app.restart('/devtools/configs');
  await automatic(false).waitFor();
});
