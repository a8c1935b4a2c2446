import { canCreateFormatter, toKnownZone } from '@/services/dates';
import { DEFAULT_LOCALE } from './strings';

// The phones' engine has no plural rules. Messages need them, and so does the chat kit.
if (!Intl.PluralRules) Object.assign(Intl, { PluralRules: require('intl-pluralrules/plural-rules') });

/**
 * Standard tags for those of the locale codes that formatters refuse or read differently: the older names of the two
 * Chinese scripts, regions from which iOS doesn't tell the script, and Serbian, which formatters write in Cyrillic
 * and our texts in Latin script.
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

/** A document may hold something that is no language tag at all. */
export function toStandardTag(locale: string): string {
  const tag = STANDARD_TAGS.get(locale.toLowerCase()) ?? locale;
  return canCreateFormatter(() => new Intl.NumberFormat(tag)) ? tag : DEFAULT_LOCALE;
}

/** Lists write the same fields in every row, and to make a formatter takes as long as to write many rows. */
function memoizeFormatter<Options, Formatter>(create: (locale: string, options?: Options) => Formatter) {
  const formatters = new Map<string, Formatter>();
  return (locale: string, options?: Options): Formatter => {
    // People travel, and a formatter without a zone of its own stays where the phone was when it was made.
    const key = JSON.stringify([locale, options, new Date().getTimezoneOffset()]);
    const formatter = formatters.get(key) ?? create(toStandardTag(locale), options);
    formatters.set(key, formatter);
    return formatter;
  };
}

export const createIntlDateTimeFormatter = memoizeFormatter(
  (locale, options?: Intl.DateTimeFormatOptions) =>
    new Intl.DateTimeFormat(locale, { ...options, timeZone: toKnownZone(options?.timeZone) }),
);

export const createIntlNumberFormat = memoizeFormatter(
  (locale, options?: Intl.NumberFormatOptions) => new Intl.NumberFormat(locale, options),
);

export const createPluralRules = memoizeFormatter(
  (locale, options?: Intl.PluralRulesOptions) => new Intl.PluralRules(locale, options),
);
