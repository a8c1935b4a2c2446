import dayjs from 'dayjs';

/** The date library's month and weekday names for our locales, read when needed. English is built in. */
const dayjsLocales = new Map<string, () => ILocale>([
  ['bg', () => require('dayjs/locale/bg')],
  ['cs', () => require('dayjs/locale/cs')],
  ['da', () => require('dayjs/locale/da')],
  ['de', () => require('dayjs/locale/de')],
  ['el', () => require('dayjs/locale/el')],
  ['es', () => require('dayjs/locale/es')],
  ['fi', () => require('dayjs/locale/fi')],
  ['fr', () => require('dayjs/locale/fr')],
  ['fr-ca', () => require('dayjs/locale/fr-ca')],
  ['hr', () => require('dayjs/locale/hr')],
  ['hu', () => require('dayjs/locale/hu')],
  ['it', () => require('dayjs/locale/it')],
  ['ja', () => require('dayjs/locale/ja')],
  ['ko', () => require('dayjs/locale/ko')],
  ['nb', () => require('dayjs/locale/nb')],
  ['nl', () => require('dayjs/locale/nl')],
  ['pl', () => require('dayjs/locale/pl')],
  ['pt', () => require('dayjs/locale/pt')],
  ['pt-br', () => require('dayjs/locale/pt-br')],
  ['ro', () => require('dayjs/locale/ro')],
  ['ru', () => require('dayjs/locale/ru')],
  ['sk', () => require('dayjs/locale/sk')],
  ['sl', () => require('dayjs/locale/sl')],
  ['sr', () => require('dayjs/locale/sr')],
  ['sv', () => require('dayjs/locale/sv')],
  ['th', () => require('dayjs/locale/th')],
  ['tr', () => require('dayjs/locale/tr')],
  ['uk', () => require('dayjs/locale/uk')],
  ['vi', () => require('dayjs/locale/vi')],
  ['zh-hans', () => require('dayjs/locale/zh-cn')],
  ['zh-cn', () => require('dayjs/locale/zh-cn')],
  ['zh-hant', () => require('dayjs/locale/zh-tw')],
  ['zh-cht', () => require('dayjs/locale/zh-tw')],
  ['zh', () => require('dayjs/locale/zh-tw')],
]);

/** Loads the names for a culture code, or for its language, and answers what the date library calls them. */
function loadDayjsLocale(cultureCode: string): string {
  const code = cultureCode.toLowerCase();
  const name = [code, code.split('-')[0] ?? ''].find((candidate) => dayjsLocales.has(candidate));
  const load = name && dayjsLocales.get(name);
  return load ? dayjs.locale(name, load(), true) : 'en';
}

/** Later texts of the date library follow this locale, everywhere in the app. */
export function setMomentLocale(cultureCode: string): void {
  dayjs.locale(loadDayjsLocale(cultureCode));
}
