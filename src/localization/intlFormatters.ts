// The phones' engine has no plural rules. Messages need them, and so does the chat kit.
if (!Intl.PluralRules) Object.assign(Intl, { PluralRules: require('intl-pluralrules/plural-rules') });

/**
 * Standard tags for those of our locale codes that formatters refuse or read differently: the older names of
 * the two Chinese scripts, and Serbian, which formatters write in Cyrillic and our texts in Latin script.
 */
const STANDARD_TAGS = new Map([
  ['zh-cht', 'zh-Hant'],
  ['zh-chs', 'zh-Hans'],
  ['sr', 'sr-Latn'],
  ['sr-rs', 'sr-Latn-RS'],
]);

const toStandardTag = (locale: string): string => STANDARD_TAGS.get(locale.toLowerCase()) ?? locale;

export const createIntlDateTimeFormatter = (
  locale: string,
  options?: Intl.DateTimeFormatOptions,
): Intl.DateTimeFormat => new Intl.DateTimeFormat(toStandardTag(locale), options);

export const createIntlNumberFormat = (
  locale: string,
  options?: Intl.NumberFormatOptions,
): Intl.NumberFormat => new Intl.NumberFormat(toStandardTag(locale), options);

export const createPluralRules = (locale: string, options?: Intl.PluralRulesOptions): Intl.PluralRules =>
  new Intl.PluralRules(toStandardTag(locale), options);
