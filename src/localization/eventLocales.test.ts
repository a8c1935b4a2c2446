/*
 * Checks which event locale is selected for a language, and that the code lists agree with each
 * other and with the locale ids.
 */
import { getLocale, getLocaleId } from './eventLocales';
import { allowedLocalesOrLanguages, langCodeToCultureCodeMap } from './strings';

const codes = (...cultureCodes: string[]) => cultureCodes.map((cultureCode) => ({ cultureCode }));

// A single locale gives no match even for the same code. In the last row, the language alone would
// select "zh-CHT", so the script has to decide.
test.each([
  [codes('en-US', 'fr-FR'), 'FR-ca', 'fr-FR'],
  [codes('en-US', 'fr-FR'), 'it-IT', undefined],
  [codes('en-US'), 'en-US', undefined],
  [codes('en-US', 'zh-CHT'), 'zh-TW,zh;q=0.9', 'zh-CHT'],
  [codes('zh-Hans', 'zh-CHT'), 'zh-Hant', 'zh-CHT'],
  [codes('zh-Hans', 'zh-CHT'), 'zh-Hant-HK', 'zh-CHT'],
  [codes('zh-CHT', 'zh-CN'), 'zh-Hans', 'zh-CN'],
])('of the event locales %j, the language %s selects %s', (locales, tags, expected) => {
  expect(getLocale(locales, tags)?.cultureCode).toBe(expected);
});

test('every culture code has a locale id', () => {
  const cultures = allowedLocalesOrLanguages.filter((code) => code.includes('-'));
  // Comparing the leftover codes with an empty list makes a failure show which codes lack an id.
  expect(cultures.filter((code) => !getLocaleId(code))).toEqual([]);
  expect(Object.values(langCodeToCultureCodeMap).filter((code) => !cultures.includes(code))).toEqual([]);
  expect(getLocaleId('en')).toBeNull();
});
