/*
 * Builds the label of a language from a translated pattern, filled with the language's name and a
 * code; if `getCultureCode` finds none, the full `cultureCode` takes its place.
 */
import { getCultureCode } from '@/components/utilities/texts';
import type { EVENT_LOCALE_FRAGMENT } from '@/graphql/operations/locales';
import type { Translate } from '@/localization/translate';
import type { ResultOf } from '@/services/gql';

export type EventLocale = ResultOf<typeof EVENT_LOCALE_FRAGMENT>;

/** Returns the language's name with its country, such as "English (US)". */
export const getLanguageName = (locale: EventLocale, translate: Translate): string =>
  translate('LocaleSelector-Dropdown-Option-App', {
    languageName: locale.languageName,
    cultureCode: getCultureCode(locale) ?? locale.cultureCode,
  });
