// Visits every screen, as a visitor and logged in. docs/recipes.md says how a screen joins.
import { setUpApp } from '../support/app';
import { launchBrowser } from '../support/browser';
import { logInAs, nora } from '../support/fernlight';
import { retryUntilEmpty } from '../support/retryUntilEmpty';
import { changeLanguage, changeTheme, offerLanguage } from './changeThemeAndLanguage';
import { collectErrors, findFaults, findLoadingElements } from './faults';
import { enlargeTexts } from './largeTexts';
import { ENGLISH, getLook, type Look } from './looks';
import { exposeNavigation, listScreenRoutes, openPath, readShownRoutes, watchRoutes } from './navigation';
import { clearScreenshots, drawContactSheets, takeScreenshot } from './screenshots';
import { FORUM_PATH, getFeature, listFeatures, planVisits, type TourUser, type Visit } from './stop';
import { findTruncatedTexts } from './truncatedTexts';

const chosenLooks = process.env.TOUR_LOOKS?.match(/\S+/g)?.map(getLook);
const chosenFeatures = process.env.TOUR_FEATURES?.match(/\S+/g)?.map(getFeature);
const features = chosenFeatures ?? listFeatures();

/** Unless looks are chosen, the tour is quick enough for every commit. Visitors go first, as nobody logs out. */
const rounds: { person: TourUser; looks: Look[] }[] = [
  { person: 'visitor', looks: chosenLooks ?? [getLook('dark+320')] },
  { person: 'attendee', looks: chosenLooks ?? [getLook('own')] },
];
const allLooks = [...new Set(rounds.flatMap(({ looks }) => looks))];

const [firstLook = getLook('own')] = allLooks;

if (allLooks.some(({ hasLargeTexts }) => hasLargeTexts !== firstLook.hasLargeTexts)) {
  throw new Error('The app has large texts from its start: in all looks of a tour, or in none');
}

const shown = new Set<string>();

const app = setUpApp();
let errors: string[];

beforeAll(async () => {
  for (const look of allLooks) for (const feature of features) clearScreenshots(look, feature);
  for (const { language } of allLooks) if (language !== ENGLISH) await offerLanguage(language);
  await exposeNavigation(app.phone);
  if (firstLook.hasLargeTexts) await enlargeTexts(app.phone);
  await start(FORUM_PATH, firstLook);
  await app.openTab('home');
  errors = collectErrors(app.phone);
});

afterAll(async () => {
  const browser = await launchBrowser();
  try {
    for (const look of allLooks) await drawContactSheets(browser, look, features);
  } finally {
    await browser.close();
  }
});

/** The app reads at its start which language the phone speaks, and whether it is a tablet. */
async function start(path: string, { size }: Look, language = ENGLISH): Promise<void> {
  await app.setLanguage(language);
  await app.page.setViewportSize(size);
  await app.page.goto(path);
  await app.page.getByRole('button').or(app.page.getByRole('textbox')).first().waitFor();
}

async function arrive({ prepare, path, act, text }: Visit): Promise<void> {
  await prepare?.();
  await openPath(app.page, path);
  await act?.(app);
  await app.waitForText(text);
}

/** In the forum a look changes in place. Outside it there are no themes, and the language is the phone's. */
async function show(look: Look, { isInForum, path, act }: Visit): Promise<void> {
  await app.page.setViewportSize(look.size);
  if (isInForum) {
    await changeTheme(app.page, look.theme);
    await changeLanguage(app.page, look.language);
  } else if (look.language !== (await app.page.evaluate(() => navigator.languages[0]))) {
    await start(path, look, look.language);
    await act?.(app);
  }
}

async function inspect(look: Look): Promise<string[]> {
  const waiting = await retryUntilEmpty(() => findLoadingElements(app.page), 30_000);
  const faults = await retryUntilEmpty(async () => [
    ...(chosenLooks ? await findTruncatedTexts(app.page, look.language) : []),
    // Keys, colors and roles are the same in every language.
    ...(look.language === ENGLISH ? await findFaults(app.page) : []),
  ]);
  return [...waiting, ...faults].map((fault) => `${look.name}: ${fault}`);
}

describe.each(rounds)('$person', ({ person, looks }) => {
  // In chosen looks, the attendee's pictures stand for both where a stop makes no difference.
  const visits = planVisits(features, person).filter(
    ({ isPersonal }) => !chosenLooks || person === 'attendee' || isPersonal,
  );
  if (visits.length === 0) return;
  // Stops find their way by English texts.
  const onArrival = { ...firstLook, ...looks[0], language: ENGLISH };

  beforeAll(async () => {
    await openPath(app.page, FORUM_PATH);
    await app.openTab('home');
    await app.page.setViewportSize(onArrival.size);
    await changeTheme(app.page, onArrival.theme);
    if (person === 'attendee') await logInAs(app, nora);
  });

  for (const visit of visits) {
    const { feature, name, passes } = visit;
    test(`${feature}: ${name}`, async () => {
      const faults: string[] = [];
      const passed = passes && (await watchRoutes(app.page));
      // A stop that isn't reached needs its picture most of all.
      await arrive(visit).catch((error) => faults.push(`not reached: ${error}`));
      const routes = passed ? await passed.jsonValue() : [];

      try {
        for (const look of looks) {
          await show(look, visit);
          faults.push(...(await inspect(look)));
          await takeScreenshot(app.page, look, feature, `${name} ${person}`);
        }
      } finally {
        await show(onArrival, visit);
      }

      if (passes) {
        expect(routes).toContain(passes);
        shown.add(passes);
      }
      for (const route of await readShownRoutes(app.page)) shown.add(route);
      expect([...new Set([...faults, ...errors.splice(0)])]).toEqual([]);
    });
  }
});

if (!chosenFeatures && !chosenLooks) {
  test('every screen has a stop', () => {
    expect(listScreenRoutes()).toContain('EventGuide');
    expect(listScreenRoutes().filter((route) => !shown.has(route))).toEqual([]);
  });
}
