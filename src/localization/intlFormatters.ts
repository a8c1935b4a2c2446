import { canCreateFormatter, toFormatterZone } from '@/services/dates';
import { DEFAULT_LOCALE } from './strings';

// Hermes lacks `Intl.PluralRules`, which our messages and stream-chat-expo 9 need. Remove this when Hermes has it.
if (!Intl.PluralRules) Object.assign(Intl, { PluralRules: require('intl-pluralrules/plural-rules') });

/**
 * BCP 47 tags for locale codes that `Intl` rejects or misunderstands: the older codes of the two Chinese scripts,
 * codes of Chinese regions, from which iOS doesn't derive the script, and Serbian, which `Intl` writes in Cyrillic,
 * but our texts in Latin script.
 */
const STANDARD_TAGS = new Map([
  ['zh-cht', 'zh-Hant'],
  ['zh-chs', 'zh-Hans'],
  ['zh-cn', 'zh-Hans-CN'],
  ['zh-sg', 'zh-Hans-SG'],
  ['zh-tw', 'zh-Hant-TW'],
  ['zh-hk', 'zh-Hant-HK'],
  ['zh-mo', 'zh-Hant-MO'],
  ['sr', 'sr-Latn'],
  ['sr-rs', 'sr-Latn-RS'],
]);

/** Returns a language tag that `Intl` accepts. Documents may contain an invalid one, which is replaced by English. */
export function toStandardTag(locale: string): string {
  const tag = STANDARD_TAGS.get(locale.toLowerCase()) ?? locale;
  return canCreateFormatter(() => new Intl.NumberFormat(tag)) ? tag : DEFAULT_LOCALE;
}

/**
 * Caches formatters. Lists format the same fields in every row, and creating a formatter takes as long as formatting
 * many rows.
 */
function memoizeFormatter<Options, Formatter>(create: (locale: string, options?: Options) => Formatter) {
  const formatters = new Map<string, Formatter>();
  return (locale: string, options?: Options): Formatter => {
    // A formatter without a time zone keeps the zone that the phone had when it was created. The offset in the key
    // leads to a new formatter when the user travels.
    const key = JSON.stringify([locale, options, new Date().getTimezoneOffset()]);
    const formatter = formatters.get(key) ?? create(toStandardTag(locale), options);
    formatters.set(key, formatter);
    return formatter;
  };
}

export const createIntlDateTimeFormatter = memoizeFormatter(
  (locale, options?: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(locale, { ...options, timeZone: toFormatterZone(options?.timeZone) }),
);

export const createIntlNumberFormat = memoizeFormatter(
  (locale, options?: Intl.NumberFormatOptions) => new Intl.NumberFormat(locale, options),
);

export const createPluralRules = memoizeFormatter(
  (locale, options?: Intl.PluralRulesOptions) => new Intl.PluralRules(locale, options),
);
