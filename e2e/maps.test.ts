/*
 * Checks floor plans: caching of the picture, pins under zoom and filters, the list of locations,
 * and the ways between plans, sessions and exhibitors. The first test logs in for the rest, and
 * the zoom test works on the plan that it leaves open. Positions are measured on the rendered page
 * and compared as shares of the picture.
 */
import type { Locator } from 'playwright-core';
import { fernlightId } from '../sandbox/events/fernlight/forum';
import { programme } from '../sandbox/events/fernlight/programme';
import { mapTestIds } from '../src/screens/maps/testIds';
import { setUpApp } from './support/app';
import { FERNLIGHT_TITLE, logInAs, nora } from './support/fernlight';
import { pinchToZoomIn } from './support/pinchToZoomIn';
import { FORUM_ADDRESS } from './tour/stop';

const app = setUpApp();

const UPPER_FLOOR = `${FORUM_ADDRESS}/more/floorPlans/${fernlightId('floor plan', 'upper')}`;
const PICTURE = '**/floorplans/upper.png';

/**
 * Takes the last visible match, since a text can occur more than once on the page and Playwright
 * refuses to act on an ambiguous locator.
 */
const visibleText = (text: string) =>
  app.page.getByText(text, { exact: true }).filter({ visible: true }).last();
/**
 * A name given as a string matches part of a label, so without an argument this finds the pins of
 * every name and can count them.
 */
const pin = (name = '') => app.page.getByRole('button', { name: `Tap on ${name}` });
const sheetName = () => app.page.getByTestId(`${mapTestIds.MAP}-modal-name`);

/**
 * Playwright returns null for an element that isn't visible. Throwing here spares the callers that
 * case.
 */
async function boxOf(element: Locator) {
  const box = await element.boundingBox();
  if (!box) throw new Error('It is not on the screen');
  return box;
}

test('a floor plan’s image is cached, unless it is invalid', async () => {
  await app.openEvent(FERNLIGHT_TITLE);
  await logInAs(app, nora);
  // The request succeeds, and the header lets the app read the answer across origins, so the
  // content alone is what makes the picture invalid.
  await app.phone.route(PICTURE, (route) =>
    route.fulfill({ body: 'Welcome to our hotspot', headers: { 'access-control-allow-origin': '*' } }),
  );
  await app.restart(UPPER_FLOOR);
  await visibleText('Something went wrong').waitFor();

  // If the invalid answer had been cached, the plan would still fail to open now.
  await app.phone.unroute(PICTURE);
  await app.restart(UPPER_FLOOR);
  await pin('Roof Terrace').waitFor();

  // The network can't deliver the picture any more, so the pin appears only if the valid picture
  // was cached.
  await app.phone.route(PICTURE, (route) => route.abort());
  await app.restart(UPPER_FLOOR);
  await pin('Roof Terrace').waitFor();
});

test('pins keep their places and their size while the floor plan is zoomed', async () => {
  const picture = app.page
    .getByTestId(`${mapTestIds.MAP}-image`)
    .or(app.page.getByAltText('Upper floor'))
    .first();
  for (const name of ['Roof Terrace', 'Quiet Room']) {
    await pin(name).click();
    // A trial click does the checks for a click without clicking: the name has to be visible,
    // steady and not covered.
    await sheetName().getByText(name).click({ trial: true });
  }
  const whole = await boxOf(picture);
  await pinchToZoomIn(app, { x: 195, y: whole.y + whole.height * 0.5 });
  await sheetName().waitFor({ state: 'detached' });

  // A pin that a filter has hidden must keep its place and size, too.
  await app.press('Open filters');
  await app.press('pins by OTHER');
  // The first filter hides this pin and the second brings it back, so the pin measured below has
  // been away while the plan was zoomed.
  await pin('Roof Terrace').waitFor({ state: 'detached' });
  await app.press('pins by SESSION');
  await app.press('Close filters');
  await app.page.getByRole('dialog').waitFor({ state: 'detached' });

  const [plan, terrace] = [await boxOf(picture), await boxOf(pin('Roof Terrace'))];
  // Proves that the zoom took place; otherwise the checks of the pin's size and place would mean
  // little.
  expect(plan.width).toBeGreaterThan(whole.width * 1.5);
  // With 0 digits, the width may differ from 24 by less than 0.5.
  expect(terrace.width).toBeCloseTo(24, 0);
  // Adding 12, half the pin's width, gives its centre. With a plan 800 wide at x = -100 and a pin
  // at x = 168, that is (168 + 12 + 100) / 800 = 0.35.
  expect((terrace.x + 12 - plan.x) / plan.width).toBeCloseTo(0.35);
  expect((terrace.y + 12 - plan.y) / plan.height).toBeCloseTo(0.64);
});

test('the list of locations keeps its filter after a restart, and leads to a pin', async () => {
  await app.page.getByTestId(mapTestIds.SEARCH_BUTTON).click();
  await visibleText('Filter').click();
  await visibleText('Other type').click();
  await visibleText('View locations').click();
  await visibleText('Filter(1)').waitFor();
  // The count of filters has to come from storage after this.
  await app.restart(UPPER_FLOOR);
  await app.page.getByTestId(mapTestIds.SEARCH_BUTTON).click();
  await visibleText('Filter(1)').waitFor();
  await visibleText('Quiet Room').click();
  await sheetName().getByText('Quiet Room').waitFor();
});

test('a session leads to its room on the floor plan, where it can be added to the schedule', async () => {
  // Taken from the programme's data, so that the button labels below follow a change of the name.
  const { name } = programme.buyingWell;
  await app.restart(`${FORUM_ADDRESS}/schedule/sessions/${fernlightId('session', 'buyingWell')}`);
  await visibleText('View on floor plan').click();
  await app.press('Expand session list');
  expect(await pin().count()).toBe(1);
  await app.press(`Add ${name} to schedule`);
  await app.page.getByRole('button', { name: `Remove ${name} from schedule` }).waitFor();
});

test('a booth leads to its exhibitor, and the exhibitor to a floor plan with only this booth', async () => {
  await app.restart(`${FORUM_ADDRESS}/more/more`);
  await app.page.getByText(/^Floor plans$/i).click();
  await visibleText('Market Hall: exhibitors').click();
  await pin('Skerry Line').click();
  await app.press('View exhibitor');
  await visibleText('View on floor plan').click();
  // The sheet of the plan visited first may still be in the page with the same name, hence the
  // filter for the visible one.
  await sheetName().getByText('Skerry Line').filter({ visible: true }).waitFor();
  expect(await pin().count()).toBe(1);
});
