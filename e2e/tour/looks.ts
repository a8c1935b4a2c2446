import type { ApolloClient, InMemoryCache } from '@apollo/client';
import { theme as ownTheme } from '../../sandbox/events/fernlight/settings';
import { getLocaleId } from '../../src/localization/eventLocales';
import { getDefaultTheme, getThemeNames } from '../../src/theme/builtInThemes';
import { PHONE } from '../support/browser';

export const ENGLISH = 'en-US';

const DARK = { primary: '#22304A', secondary: '#F2C14E', add2: '#1E242E', add3: '#2A323F', mood: '#12161C' };

export const themes: Record<string, { colors: { primary: string } }> = {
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

/**
 * Parses the name of a look: a theme, a size, a language, "large" for large texts, or several of them, such as
 * "dark+320".
 */
export function getLook(name: string): Look {
  const look = { name, theme: 'own', size: PHONE, hasLargeTexts: false, language: ENGLISH };
  for (const part of name.split('+')) {
    if (themes[part]) look.theme = part;
    else if (sizes[part]) look.size = sizes[part];
    else if (languages[part]) look.language = languages[part];
    else if (part === 'large') look.hasLargeTexts = true;
    else {
      const parts = Object.keys({ ...themes, ...sizes, ...languages, large: true });
      throw new Error(`There is no look "${part}", only ${parts.join(', ')}`);
    }
  }
  return look;
}

/** Value of one of the app's React contexts, with the fields that are read here. */
export interface ProvidedContexts {
  theme?: { colors?: { primary?: string } };
  locale?: string;
  client?: Pick<ApolloClient, 'getObservableQueries'> & { cache?: InMemoryCache };
}

/**
 * Creates a language for an event. The event has to offer it, since dates are formatted only in offered languages.
 */
export function createEventLocale(cultureCode: string) {
  const name = new Intl.DisplayNames('en', { type: 'language' }).of(cultureCode) ?? cultureCode;
  const localeId = getLocaleId(cultureCode) ?? 0;
  return { localeId, cultureCode, languageName: name, languageCountry: name };
}

/**
 * Makes the Apollo cache of an open event return another language. Choosing it in the app would reload all content,
 * which takes seconds. This function also runs in the browser's page, so it can't use anything outside of it.
 */
export function setCachedLanguage(
  cache: InMemoryCache | undefined,
  { id, localeId, cultureCode }: { id: string; localeId: number; cultureCode: string },
): void {
  const fields = { localeId: () => localeId, cultureCode: () => cultureCode };
  cache?.policies.addTypePolicies({ SelectedLocale: { fields } });
  cache?.modify({
    id: cache.identify({ __typename: 'SelectedLocale', id }),
    fields: (_value, { INVALIDATE }) => INVALIDATE,
  });
}
