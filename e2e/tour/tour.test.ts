// Opens every screen, first as a visitor, then as an attendee. docs/recipes.md explains how to add a screen.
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
import { FORUM_ADDRESS, getFeature, listFeatures, planVisits, type TourUser, type Visit } from './stop';
import { findTruncatedTexts } from './truncatedTexts';

const chosenLooks = process.env.TOUR_LOOKS?.match(/\S+/g)?.map(getLook);
const chosenFeatures = process.env.TOUR_FEATURES?.match(/\S+/g)?.map(getFeature);
const features = chosenFeatures ?? listFeatures();

/**
 * Who visits the screens, and in which looks. The default of one look each is fast enough for every commit. The
 * visitor comes first, since the tour never logs out.
 */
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
  await start(FORUM_ADDRESS, firstLook);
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

/**
 * Starts the app in a language and a size: only at its start, it reads the phone's language, and whether it is a
 * tablet.
 */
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

/**
 * Changes the look of the visited screen. In the forum, this needs no restart. Outside of it, there are no themes,
 * and the phone's language applies.
 */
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
    // Text keys, colors and roles are the same in every language, so they are checked only in English.
    ...(look.language === ENGLISH ? await findFaults(app.page) : []),
  ]);
  return [...waiting, ...faults].map((fault) => `${look.name}: ${fault}`);
}

describe.each(rounds)('$person', ({ person, looks }) => {
  // With chosen looks, the visitor skips the stops that are the same for all users, since the attendee's screenshots
  // are enough.
  const visits = planVisits(features, person).filter(
    ({ isPersonal }) => !chosenLooks || person === 'attendee' || isPersonal,
  );
  if (visits.length === 0) return;
  // Stops are reached by pressing English texts.
  const onArrival = { ...firstLook, ...looks[0], language: ENGLISH };

  beforeAll(async () => {
    await openPath(app.page, FORUM_ADDRESS);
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
      // The test continues after this error, since a screenshot is most useful for a stop that wasn't reached.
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
