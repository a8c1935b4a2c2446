import type { ApolloClient, InMemoryCache } from '@apollo/client';
import type { JSHandle, Page } from 'playwright-core';
import { FERNLIGHT_ID } from '../../sandbox/events/fernlight/forum';
import { theme as ownTheme } from '../../sandbox/events/fernlight/settings';
import { getLocaleId } from '../../src/localization/eventLocales';
import { getDefaultTheme, getThemeNames } from '../../src/theme/builtInThemes';
import { PHONE } from '../support/browser';
import { sandbox } from '../support/sandbox';

export const ENGLISH = 'en-US';

const DARK = { primary: '#22304A', secondary: '#F2C14E', add2: '#1E242E', add3: '#2A323F', mood: '#12161C' };

const themes: Record<string, { colors: { primary: string } }> = {
  own: ownTheme,
  dark: { colors: { ...ownTheme.colors, ...DARK } },
  ...Object.fromEntries(getThemeNames().map((name) => [name, { colors: getDefaultTheme(name).colors }])),
};

const sizes: Record<string, typeof PHONE> = {
  390: PHONE,
  320: { ...PHONE, width: 320 },
  tablet: { width: 800, height: 1180 },
  landscape: { width: 1180, height: 800 },
};

const languages: Record<string, string> = {
  en: ENGLISH,
  de: 'de-DE',
  fi: 'fi-FI',
  el: 'el-GR',
  th: 'th-TH',
  ja: 'ja-JP',
};

export interface Look {
  name: string;
  theme: string;
  size: typeof PHONE;
  hasLargeTexts: boolean;
  language: string;
}

/** A theme, a size, a language, large texts, or several of them, as in "dark+320". */
export function getLook(name: string): Look {
  const look = { name, theme: 'own', size: PHONE, hasLargeTexts: false, language: ENGLISH };
  for (const part of name.split('+')) {
    if (themes[part]) look.theme = part;
    else if (sizes[part]) look.size = sizes[part];
    else if (languages[part]) look.language = languages[part];
    else if (part === 'large') look.hasLargeTexts = true;
    else {
      const parts = Object.keys({ ...themes, ...sizes, ...languages, large: true });
      throw new Error(`The tour has no look "${part}", only ${parts.join(', ')}`);
    }
  }
  return look;
}

interface Provided {
  theme?: { colors?: { primary?: string } };
  locale?: string;
  client?: Pick<ApolloClient, 'getObservableQueries'> & { cache?: InMemoryCache };
}

interface Fiber {
  memoizedProps?: { value?: Provided } | null;
  child: Fiber | null;
  sibling: Fiber | null;
}

/** A reader of what the app's providers hand down at that moment, the outer ones first. */
const reachProviders = (page: Page): Promise<JSHandle<() => Provided[]>> =>
  page.evaluateHandle(() => () => {
    const root = Object.entries(document.getElementById('root') ?? {});
    const container = root.find((entry) => entry[0].startsWith('__reactContainer'))?.[1];
    const provided: Provided[] = [];
    const fibers: Fiber[] = [container.stateNode.current];
    for (const { memoizedProps, child, sibling } of fibers) {
      if (memoizedProps?.value) provided.push(memoizedProps.value);
      if (child) fibers.push(child);
      if (sibling) fibers.push(sibling);
    }
    return provided;
  });

const current = { theme: 'own', language: ENGLISH };

/** Changes the open forum's theme as its planner would, and waits until the screens have it. */
export async function changeTheme(page: Page, name: string): Promise<void> {
  if (name === current.theme) return;
  current.theme = name;
  await sandbox.changeAppConfig(FERNLIGHT_ID, { theme: themes[name] });
  await page.waitForFunction(
    ({ read, primary }) => read().findLast(({ theme }) => theme?.colors)?.theme?.colors?.primary === primary,
    { read: await reachProviders(page), primary: themes[name]?.colors.primary },
    { polling: 100 },
  );
}

/** Dates follow only a language that the event offers. */
export async function offerLanguage(cultureCode: string): Promise<void> {
  const name = new Intl.DisplayNames('en', { type: 'language' }).of(cultureCode) ?? cultureCode;
  const localeId = getLocaleId(cultureCode) ?? 0;
  await sandbox.addLanguage(FERNLIGHT_ID, {
    localeId,
    cultureCode,
    languageName: name,
    languageCountry: name,
  });
}

/** Has the open forum's cache answer with another language. A real choice has all content read anew, for seconds. */
export async function changeLanguage(page: Page, language: string): Promise<void> {
  if (language === current.language) return;
  current.language = language;
  const read = await reachProviders(page);
  await read.evaluate(
    (read, { id, localeId, cultureCode }) => {
      const cache = read().findLast(({ client }) => client?.cache)?.client?.cache;
      const fields = { localeId: () => localeId, cultureCode: () => cultureCode };
      cache?.policies.addTypePolicies({ SelectedLocale: { fields } });
      cache?.modify({
        id: cache.identify({ __typename: 'SelectedLocale', id }),
        fields: (_value, { INVALIDATE }) => INVALIDATE,
      });
    },
    { id: FERNLIGHT_ID, localeId: getLocaleId(language), cultureCode: language },
  );
  await page.waitForFunction(
    ({ read, language }) => read().findLast(({ locale }) => locale)?.locale === language,
    { read, language },
    { polling: 100 },
  );
  // The screens ask for their content in that language, and one answer may lead to the next question.
  await page.waitForFunction(
    ({ read, polls }) => {
      const queries =
        read()
          .findLast(({ client }) => client?.cache)
          ?.client?.getObservableQueries() ?? [];
      polls.calm = [...queries].some((query) => query.getCurrentResult().loading) ? 0 : polls.calm + 1;
      return polls.calm > 2;
    },
    { read, polls: { calm: 0 } },
    { polling: 100 },
  );
}
