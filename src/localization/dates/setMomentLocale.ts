import dayjs from 'dayjs';

/** Loads the Day.js locale for each of our locale codes, in lower case. English is built into Day.js. */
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

/** Loads the Day.js locale for a culture code, or else for its language, and returns its Day.js name. */
function loadDayjsLocale(cultureCode: string): string {
  const code = cultureCode.toLowerCase();
  const name = [code, code.split('-')[0] ?? ''].find((candidate) => dayjsLocales.has(candidate));
  const load = name && dayjsLocales.get(name);
  return load ? dayjs.locale(name, load(), true) : 'en';
}

/** Sets the locale of all Day.js dates that are created from now on. */
export function setMomentLocale(cultureCode: string): void {
  dayjs.locale(loadDayjsLocale(cultureCode));
}
