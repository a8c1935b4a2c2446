import dayjs from 'dayjs';
import { type LogEntry, setLogClient } from '@/services/logging/logger';
import { initLocalization, translate } from './appTranslation';
import { setMomentLocale } from './dates/setMomentLocale';
import { findBestAvailableLanguage } from './deviceLanguage';
import { allowedLocalesOrLanguages } from './strings';
import { keyFromData } from './textKey';

let mockPreferredLocales = ['de-DE'];
jest.mock('@/platform/device/deviceLocale', () => ({ getPreferredLocales: () => mockPreferredLocales }));

const entries: LogEntry[] = [];
setLogClient({ log: (entry) => entries.push(entry) });

test.each([
  ['de-DE', 'Abbrechen', undefined],
  ['fr-CA', 'Annuler', undefined],
  ['zh-Hant', '取消', undefined],
  ['en-GB', 'Cancel', 'could not find en-GB, defaulting to en-US'],
])('on a phone set to %s, the text for "Cancel" is %s', (device, cancel, warning) => {
  entries.splice(0);
  mockPreferredLocales = [device];
  initLocalization();
  expect(translate('Universal-Cancel')).toBe(cancel);
  expect(entries.map(({ message }) => message)).toEqual(warning ? [warning] : []);
  expect(translate(keyFromData('DevTools-Unheard-Of'), { name: 'Ada' }, 'Tools of {name}')).toBe(
    'Tools of Ada',
  );
});

test('Day.js formats weekdays in the chosen locale', () => {
  const date = dayjs('2024-03-05');
  const getWeekday = (cultureCode: string) => {
    setMomentLocale(cultureCode);
    return dayjs(date.toDate()).format('ddd');
  };
  expect(['de-DE', 'zh-Hant', 'zh-Hans', 'sr-RS', 'en-US'].map(getWeekday)).toEqual([
    'Di.',
    '週二',
    '周二',
    'Uto.',
    'Tue',
  ]);
});

test.each([
  [['da-DK', 'en-US'], 'da-DK'],
  [['ar-SA', 'de-AT'], 'de'],
  [['zh-Hant-HK'], 'zh-Hant'],
  [['zh-Hans-CN'], 'zh-Hans'],
  [['zh-TW'], 'zh'],
  [['ar-SA'], undefined],
])('for the preferred languages %j, the app uses %s', (preferred, expected) => {
  mockPreferredLocales = preferred;
  expect(findBestAvailableLanguage(allowedLocalesOrLanguages)).toBe(expected);
});
