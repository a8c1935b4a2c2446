// Changes the theme and the language of the open forum without a restart.
import type { JSHandle, Page } from 'playwright-core';
import { FERNLIGHT_ID } from '../../sandbox/events/fernlight/forum';
import { sandbox } from '../support/sandbox';
import { createEventLocale, ENGLISH, type ProvidedContexts, setCachedLanguage, themes } from './looks';

interface Fiber {
  memoizedProps?: { value?: ProvidedContexts } | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

/** Creates a function in the page that lists the current values of the app's React contexts, the outermost first. */
const createContextReader = (page: Page): Promise<JSHandle<() => ProvidedContexts[]>> =>
  page.evaluateHandle(() => () => {
    const root = Object.entries(document.getElementById('root') ?? {});
    const container = root.find((entry) => entry[0].startsWith('__reactContainer'))?.[1];
    const provided: ProvidedContexts[] = [];
    const fibers: Fiber[] = [container.stateNode.current];
    for (const { memoizedProps, child, sibling } of fibers) {
      if (memoizedProps?.value) provided.push(memoizedProps.value);
      if (child) fibers.push(child);
      if (sibling) fibers.push(sibling);
    }
    return provided;
  });

const current = { theme: 'own', language: ENGLISH };

/** Changes the open forum's theme as its organiser would, and waits until the screens have it. */
export async function changeTheme(page: Page, name: string): Promise<void> {
  if (name === current.theme) return;
  current.theme = name;
  await sandbox.changeAppConfig(FERNLIGHT_ID, { theme: themes[name] });
  await page.waitForFunction(
    ({ read, primary }) => read().findLast(({ theme }) => theme?.colors)?.theme?.colors?.primary === primary,
    { read: await createContextReader(page), primary: themes[name]?.colors.primary },
    { polling: 100 },
  );
}

export const offerLanguage = (cultureCode: string): Promise<unknown> =>
  sandbox.addLanguage(FERNLIGHT_ID, createEventLocale(cultureCode));

export async function changeLanguage(page: Page, language: string): Promise<void> {
  if (language === current.language) return;
  current.language = language;
  const read = await createContextReader(page);
  const cache = await read.evaluateHandle(
    (read) => read().findLast(({ client }) => client?.cache)?.client?.cache,
  );
  await cache.evaluate(setCachedLanguage, { id: FERNLIGHT_ID, ...createEventLocale(language) });
  await page.waitForFunction(
    ({ read, language }) => read().findLast(({ locale }) => locale)?.locale === language,
    { read, language },
    { polling: 100 },
  );
  // The screens now load their content in this language. The result of a query may start the next one, so several
  // checks in a row must find none loading.
  await page.waitForFunction(
    ({ read, polls }) => {
      const queries =
        read()
          .findLast(({ client }) => client?.cache)
          ?.client?.getObservableQueries() ?? [];
      polls.idleChecks = [...queries].some((query) => query.getCurrentResult().loading)
        ? 0
        : polls.idleChecks + 1;
      return polls.idleChecks > 2;
    },
    { read, polls: { idleChecks: 0 } },
    { polling: 100 },
  );
}
