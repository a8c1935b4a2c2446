// Visits every screen, as a visitor and logged in. docs/recipes.md says how a screen joins.
import { setUpApp } from '../support/app';
import { launchBrowser, PHONE } from '../support/browser';
import { changeTheme, logInAs, nora, type ThemeName } from '../support/fernlight';
import { findFaults, findWaiting, watchErrors } from './faults';
import { listScreenRoutes, openAddress, reachNavigation, readShownRoutes, watchRoutes } from './navigation';
import { clearPictures, drawContactSheets, takePicture } from './pictures';
import { FORUM_ADDRESS, listFeatures, type Person, planVisits } from './stop';

interface Round {
  person: Person;
  theme: ThemeName;
  widths: number[];
}

/** Each person, theme and width once: quick enough for every commit. Visitors go first, as nobody logs out. */
const SHORT_TOUR: Round[] = [
  { person: 'visitor', theme: 'dark', widths: [320] },
  { person: 'attendee', theme: 'own', widths: [390] },
];

const LONG_TOUR = (['visitor', 'attendee'] as const).flatMap((person) =>
  (['own', 'dark'] as const).map((theme): Round => ({ person, theme, widths: [390, 320] })),
);

const rounds = process.env.TOUR_ALL_LOOKS ? LONG_TOUR : SHORT_TOUR;
const chosenFeatures = process.env.TOUR_FEATURES?.match(/\S+/g);
const features = chosenFeatures ?? listFeatures();

const shown = new Set<string>();

const app = setUpApp();
let errors: string[];
let isLoggedIn = false;

beforeAll(async () => {
  features.forEach(clearPictures);
  await reachNavigation(app.phone);
  await app.restart(FORUM_ADDRESS);
  await app.openTab('home');
  errors = watchErrors(app.phone);
});

afterAll(async () => {
  const browser = await launchBrowser();
  await drawContactSheets(browser, features).finally(() => browser.close());
});

describe.each(rounds)('$person, $theme theme', ({ person, theme, widths }) => {
  const visits = planVisits(features, person);
  if (visits.length === 0) return;

  beforeAll(async () => {
    await openAddress(app.page, FORUM_ADDRESS);
    await app.openTab('home');
    await changeTheme(app, theme);
    if (person === 'attendee' && !isLoggedIn) {
      await logInAs(app, nora);
      isLoggedIn = true;
    }
  });

  for (const { feature, name, address, prepare, act, passes, text } of visits) {
    test(`${feature}: ${name}`, async () => {
      const { page } = app;
      const faults: string[] = [];
      const passed = passes && (await watchRoutes(page));
      const arrive = async () => {
        await prepare?.();
        await openAddress(page, address);
        await act?.(app);
        await page.getByText(text).filter({ visible: true }).first().waitFor({ timeout: 15_000 });
      };
      // A stop that isn't reached needs its picture most of all.
      await arrive().catch((error) => faults.push(`not reached: ${error}`));

      for (const width of widths) {
        await page.setViewportSize({ ...PHONE, width });
        faults.push(...(await findWaiting(page)), ...(await findFaults(page)));
        await takePicture(page, feature, `${name} ${person} ${theme} ${width}`.replaceAll(' ', '-'));
      }

      if (passed) {
        expect(await passed.jsonValue()).toContain(passes);
        shown.add(passes);
      }
      for (const route of await readShownRoutes(page)) shown.add(route);
      expect([...new Set([...faults, ...errors.splice(0)])]).toEqual([]);
    });
  }
});

if (!chosenFeatures) {
  test('every screen has a stop', () => {
    expect(listScreenRoutes()).toContain('EventGuide');
    expect(listScreenRoutes().filter((route) => !shown.has(route))).toEqual([]);
  });
}
