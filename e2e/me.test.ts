/*
 * Goes through what an attendee finds on the profile tab: badge, travel details, privacy and
 * deletion of the account. The first test logs in and the last one deletes the account, so their
 * order matters. Changes are checked after a restart, which shows that they were stored.
 */
import { readFileSync } from 'node:fs';
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader';
import { badgeTestIds } from '../src/screens/badge/testIds';
import { setUpApp } from './support/app';
import { readDatabases } from './support/databases';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';

const app = setUpApp();

/**
 * Restarting first means that the entry is opened from the same place whatever screen the test was
 * on, and with data that outlived the restart.
 */
async function open(entry: string): Promise<void> {
  await app.restart();
  await app.openEvent(FERNLIGHT_TITLE);
  await app.openTab('profile');
  await app.press(entry);
}

/**
 * Reads the databases over and over until one entry contains both the marker and the text. Key and
 * value are joined into one string, so either may hold them. The loop has no limit of its own; the
 * test's timeout ends it.
 */
async function waitUntilStored(text: RegExp): Promise<void> {
  let documents: string[];
  do
    documents = [...(await readDatabases(app.page)).values()].flatMap((database) =>
      [...database].map((entry) => entry.join()),
    );
  while (!documents.some((document) => document.includes('AttendeeLocal') && text.test(document)));
}

/** Returns the data that a scanner reads from the badge's QR code. */
async function scanBadge(): Promise<unknown> {
  await app.page.getByTestId(badgeTestIds.QR_CODE).waitFor();
  // The WebAssembly file is read from the installed package and handed over, so the reader needn't
  // fetch it. Copying into a new array gives a buffer with exactly the file's bytes.
  const wasmBinary = new Uint8Array(readFileSync(require.resolve('zxing-wasm/reader/zxing_reader.wasm')))
    .buffer;
  prepareZXingModule({ overrides: { wasmBinary } });
  // Reads the code from a screenshot, so it is tested as it is drawn and not as the app computed
  // it.
  const [code] = await readBarcodes(new Uint8Array(await app.page.screenshot()));
  // The code holds a marker followed by JSON in base64. The marker has to go before decoding.
  return JSON.parse(Buffer.from(code?.text.replace(':mydigitalbadge:', '') ?? '', 'base64').toString());
}

test('the badge’s QR code can be scanned, and contains the attendee’s changes', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  await open('QR Code');
  expect(await scanBadge()).toMatchObject({ first: 'Nora', last: 'Whitcombe', id: expect.any(String) });

  await app.press('Edit QR code');
  // The accented letters also test that the text survives its encoding in the code.
  await app.page.getByRole('textbox', { name: 'Company' }).fill('Café Zoë');
  await app.press('Save');
  // The editor must have closed before the next screenshot, or the scan could miss the new code.
  await app.page.getByTestId(badgeTestIds.SAVE).waitFor({ state: 'detached' });
  await app.waitForText('Café Zoë');
  expect(await scanBadge()).toMatchObject({ company: 'Café Zoë' });
  await open('QR Code');
  await app.waitForText('Café Zoë');
});

test('the QR code stays large enough for scanners on a small screen', async () => {
  // Starts from the badge that the previous test left open, so that it is laid out anew at the
  // small size.
  await app.goBack();
  await app.page.setViewportSize({ width: 360, height: 400 });
  await app.press('QR Code');
  const code = await app.page.getByTestId(badgeTestIds.QR_CODE).boundingBox();
  expect(code?.width).toBeGreaterThanOrEqual(200);
});

test('the travel details show flights and hotels, and a long press copies a number', async () => {
  await open('Travel Details');
  await app.page.getByText('PT 318').hover();
  // The button is pressed and not released, which makes it a long press. The callback lets the
  // wait for the short-lived text begin before the press.
  await app.waitForBriefText('Copied to clipboard', () => app.page.mouse.down());
  await app.page.mouse.up();
  await app.page.getByRole('tab', { name: 'Hotel' }).click();
  await app.waitForText('View map');
});

test('an attendee hides the profile permanently, and deletes the account', async () => {
  // Finds the switch by its state, so waiting for it also checks whether it is on or off.
  const visibility = (checked: boolean) => app.page.getByRole('switch', { checked });
  await open('Settings');
  await app.press('Privacy');
  await visibility(true).click();
  // Without this wait, the restart in the next step could come before the change is saved.
  await waitUntilStored(/"profileVisibility":2/);
  await open('Settings');
  await app.press('Privacy');
  await visibility(false).waitFor();

  await open('Settings');
  await app.press('Delete account');
  await app.page.getByTestId('confirmation-modal-button-1').click();
  await app.page.getByText('Delete account').waitFor({ state: 'detached' });
  await app.openTab('profile');
  await app.heading("You're not logged in").waitFor();
});
