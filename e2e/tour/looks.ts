import type { ApolloClient, InMemoryCache } from '@apollo/client';
import { theme as ownTheme } from '../../sandbox/events/fernlight/settings';
import { getLocaleId } from '../../src/localization/eventLocales';
import { getDefaultTheme, getThemeNames } from '../../src/theme/builtInThemes';
import { PHONE_VIEWPORT } from '../support/browser';

export const ENGLISH = 'en-US';

const DARK = { primary: '#22304A', secondary: '#F2C14E', add2: '#1E242E', add3: '#2A323F', mood: '#12161C' };

export const themes: Record<string, { colors: { primary: string } }> = {
  own: ownTheme,
  dark: { colors: { ...ownTheme.colors, ...DARK } },
  ...Object.fromEntries(getThemeNames().map((name) => [name, { colors: getDefaultTheme(name).colors }])),
};

const sizes: Record<string, typeof PHONE_VIEWPORT> = {
  390: PHONE_VIEWPORT,
  320: { ...PHONE_VIEWPORT, width: 320 },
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
  size: typeof PHONE_VIEWPORT;
  hasLargeTexts: boolean;
  language: string;
}

/** A theme, a size, a language, large texts, or several of them, as in "dark+320". */
export function getLook(name: string): Look {
  const look = { name, theme: 'own', size: PHONE_VIEWPORT, hasLargeTexts: false, language: ENGLISH };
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

/** What the app's providers hand down to its screens. */
export interface ProvidedContexts {
  theme?: { colors?: { primary?: string } };
  locale?: string;
  client?: Pick<ApolloClient, 'getObservableQueries'> & { cache?: InMemoryCache };
}

/** As an event offers it. Dates follow only a language that it does. */
export function createEventLocale(cultureCode: string) {
  const name = new Intl.DisplayNames('en', { type: 'language' }).of(cultureCode) ?? cultureCode;
  const localeId = getLocaleId(cultureCode) ?? 0;
  return { localeId, cultureCode, languageName: name, languageCountry: name };
}

/**
 * Has the cache of an open event answer with another language, and runs beside the app, wherever that is. A real
 * choice has all content read anew, for seconds.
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
