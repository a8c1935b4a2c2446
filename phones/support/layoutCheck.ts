import { setTimeout as wait } from 'node:timers/promises';
import { PHONE } from '../../e2e/support/browser';
import { retryUntilEmpty } from '../../e2e/support/retryUntilEmpty';
import { sandbox } from '../../e2e/support/sandbox';
import { createEventLocale, ENGLISH, getLook, themes } from '../../e2e/tour/looks';
import { FERNLIGHT_ID } from '../../sandbox/events/fernlight/forum';
import { ContactSheets } from '../layout/contactSheets';
import { listLayoutFaults } from '../layout/layoutFaults';
import { changeLanguage } from './changeLanguage';
import { phone } from './phone';
import { listUntouchableButtons } from './screen';

/** Duration of the longest animation that runs in JavaScript. */
const MAX_ANIMATION_MS = 600;
/** Native animations end at once here, so the app only needs time to render. */
const REDRAW_MS = 200;

/** Patterns of reported faults that aren't real ones, by stop. */
const EXCEPTIONS: Record<string, RegExp> = {
  // The text is collapsed until the user presses "Show more".
  'the More tab': / is cut: bottom by \d+$/,
  // On a phone, Reanimated moves the plan until the pin is in the centre. Here, its animations don't run.
  'a room on a floor plan': /^"Studio Moss" is cut: left /,
  'the sessions of a room': /^"Studio Moss" is cut: left /,
  // Blocks are transparent until they are scrolled into view.
  'the community': / is too faint to be touched$/,
};

/**
 * Creates a check of the layout, which runs at every stop. `npm run layout` also draws the stops, and chooses the
 * event's theme and language.
 */
export function createLayoutCheck() {
  // A dark theme reveals texts that are readable only on white.
  const defaultLook = phone.system === 'android' ? 'dark' : 'own';
  const { LAYOUT_PICTURES: folder, LAYOUT_LOOK = defaultLook } = process.env;
  const { theme, language, size, hasLargeTexts } = getLook(LAYOUT_LOOK);
  if (size !== PHONE || hasLargeTexts)
    throw new Error(`LAYOUT_LOOK can't set sizes, which come from the window: "${LAYOUT_LOOK}"`);
  const contactSheets = folder ? new ContactSheets(phone.system, folder) : undefined;
  /** Each fault with the first stop where it was found. */
  const faults = new Map<string, string>();
  const addFaults = async (stop: string, listFaults: () => string[]) => {
    const isNew = (fault: string) => !EXCEPTIONS[stop]?.test(fault) && !faults.has(fault);
    for (const fault of await retryUntilEmpty(() => listFaults().filter(isNew))) faults.set(fault, stop);
  };

  return {
    faults,
    async prepare() {
      if (theme !== 'own') await sandbox.changeAppConfig(FERNLIGHT_ID, { theme: themes[theme] });
      if (language !== ENGLISH) await sandbox.addLanguage(FERNLIGHT_ID, createEventLocale(language));
    },
    async inspect(stop: string) {
      // Stops are reached by pressing English texts, so the language changes only for the check.
      if (language !== ENGLISH) await changeLanguage(language);
      if (contactSheets) await wait(MAX_ANIMATION_MS);
      await addFaults(stop, () => listLayoutFaults(phone.native.getScreenLayout()));
      contactSheets?.add(stop, phone.native.getScreenLayout());
      if (language !== ENGLISH) await changeLanguage(ENGLISH);
      // Some controls fade out if the user doesn't touch them for a while.
      if (phone.native.runDelayedCallbacks()) await wait(REDRAW_MS);
      await addFaults(stop, () =>
        listUntouchableButtons().map((button) => `"${button}" is too faint to be touched`),
      );
    },
    finish: () => contactSheets?.finish(),
  };
}
