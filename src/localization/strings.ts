/** The texts of one locale: ICU messages by key. */
export type StringsDictionary = Record<string, string>;

declare module '@/services/gql' {
  interface LocalScalars {
    StringsDictionary: StringsDictionary;
  }
}

/** The fallback locale, whose catalogue has every key. */
export const DEFAULT_LOCALE = 'en-US';

/** Functions that load a locale's catalogue, when it is first used. */
const catalogues = {
  'bg-BG': () => require('./catalogues/bg-BG.json'),
  'cs-CZ': () => require('./catalogues/cs-CZ.json'),
  'da-DK': () => require('./catalogues/da-DK.json'),
  'de-DE': () => require('./catalogues/de-DE.json'),
  'el-GR': () => require('./catalogues/el-GR.json'),
  'en-US': () => require('./catalogues/en-US.json'),
  'es-ES': () => require('./catalogues/es-ES.json'),
  'fi-FI': () => require('./catalogues/fi-FI.json'),
  'fr-CA': () => require('./catalogues/fr-CA.json'),
  'fr-FR': () => require('./catalogues/fr-FR.json'),
  'hr-HR': () => require('./catalogues/hr-HR.json'),
  'hu-HU': () => require('./catalogues/hu-HU.json'),
  'it-IT': () => require('./catalogues/it-IT.json'),
  'ja-JP': () => require('./catalogues/ja-JP.json'),
  'ko-KR': () => require('./catalogues/ko-KR.json'),
  'nb-NO': () => require('./catalogues/nb-NO.json'),
  'nl-NL': () => require('./catalogues/nl-NL.json'),
  'pl-PL': () => require('./catalogues/pl-PL.json'),
  'pt-BR': () => require('./catalogues/pt-BR.json'),
  'pt-PT': () => require('./catalogues/pt-PT.json'),
  'ro-RO': () => require('./catalogues/ro-RO.json'),
  'ru-RU': () => require('./catalogues/ru-RU.json'),
  'sk-SK': () => require('./catalogues/sk-SK.json'),
  'sl-SI': () => require('./catalogues/sl-SI.json'),
  'sr-RS': () => require('./catalogues/sr-RS.json'),
  'sv-SE': () => require('./catalogues/sv-SE.json'),
  'th-TH': () => require('./catalogues/th-TH.json'),
  'tr-TR': () => require('./catalogues/tr-TR.json'),
  'uk-UA': () => require('./catalogues/uk-UA.json'),
  'vi-VN': () => require('./catalogues/vi-VN.json'),
  'zh-Hans': () => require('./catalogues/zh-Hans.json'),
  'zh-Hant': () => require('./catalogues/zh-Hant.json'),
} satisfies Record<string, () => StringsDictionary>;

type Locale = keyof typeof catalogues;

/** All codes that the app supports, with the locale that has their texts. */
const localesByCode: Record<string, Locale> = {
  'en-US': 'en-US',
  en: 'en-US',
  'bg-BG': 'bg-BG',
  bg: 'bg-BG',
  'da-DK': 'da-DK',
  da: 'da-DK',
  'cs-CZ': 'cs-CZ',
  cs: 'cs-CZ',
  'de-DE': 'de-DE',
  de: 'de-DE',
  'el-GR': 'el-GR',
  el: 'el-GR',
  'es-ES': 'es-ES',
  es: 'es-ES',
  'fi-FI': 'fi-FI',
  fi: 'fi-FI',
  'fr-CA': 'fr-CA',
  'fr-FR': 'fr-FR',
  fr: 'fr-FR',
  'hr-HR': 'hr-HR',
  hr: 'hr-HR',
  'hu-HU': 'hu-HU',
  hu: 'hu-HU',
  'it-IT': 'it-IT',
  it: 'it-IT',
  'ja-JP': 'ja-JP',
  ja: 'ja-JP',
  'ko-KR': 'ko-KR',
  ko: 'ko-KR',
  'nb-NO': 'nb-NO',
  nb: 'nb-NO',
  'nl-NL': 'nl-NL',
  nl: 'nl-NL',
  'pl-PL': 'pl-PL',
  pl: 'pl-PL',
  'pt-BR': 'pt-BR',
  'pt-PT': 'pt-PT',
  pt: 'pt-PT',
  'ro-RO': 'ro-RO',
  ro: 'ro-RO',
  'ru-RU': 'ru-RU',
  ru: 'ru-RU',
  'sl-SI': 'sl-SI',
  sl: 'sl-SI',
  'sk-SK': 'sk-SK',
  sk: 'sk-SK',
  'sr-RS': 'sr-RS',
  sr: 'sr-RS',
  'sv-SE': 'sv-SE',
  sv: 'sv-SE',
  'th-TH': 'th-TH',
  th: 'th-TH',
  'tr-TR': 'tr-TR',
  tr: 'tr-TR',
  'uk-UA': 'uk-UA',
  uk: 'uk-UA',
  'vi-VN': 'vi-VN',
  vi: 'vi-VN',
  'zh-Hans': 'zh-Hans',
  'zh-Hant': 'zh-Hant',
  zh: 'zh-Hant',
  'zh-CN': 'zh-Hans',
  'zh-CHT': 'zh-Hant',
};

/** Returns a copy without a prototype: keys may come from documents, and "constructor" must not find anything. */
const withoutPrototype = <Value>(record: Record<string, Value>): Record<string, Value> =>
  Object.assign(Object.create(null), record);

/** Functions that return the texts for a locale code, each time as a new dictionary that the caller may change. */
export const strings: Readonly<Record<string, () => StringsDictionary>> = withoutPrototype(
  Object.fromEntries(
    Object.entries(localesByCode).map(([code, locale]) => [
      code,
      () => withoutPrototype<string>(catalogues[locale]()),
    ]),
  ),
);

export const allowedLocalesOrLanguages: readonly string[] = Object.keys(localesByCode);

/** The culture code for each language. For Chinese, it is "zh-CHT", the older code that events use. */
export const langCodeToCultureCodeMap: Readonly<Record<string, string>> = withoutPrototype(
  Object.fromEntries(
    Object.entries({ ...localesByCode, zh: 'zh-CHT' }).filter(([code]) => !code.includes('-')),
  ),
);
