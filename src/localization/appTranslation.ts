import { Logger } from '@/services/logging/logger';
import { getDeviceLocale } from './deviceLanguage';
import { createMessageFormatter, type MessageValues } from './messageFormat';
import { DEFAULT_LOCALE, type StringsDictionary, strings } from './strings';
import type { TextKey } from './textKey';

const logger = new Logger('localization');

let loadedLocale = DEFAULT_LOCALE;
let loadedDictionary: StringsDictionary = strings[DEFAULT_LOCALE]?.() ?? {};

/** Sets the language for `translate` below. Called once at start-up, for the device's language. */
export function initLocalization(code = getDeviceLocale()): void {
  const load = strings[code];
  if (!load) logger.warn(`could not find ${code}, defaulting to ${DEFAULT_LOCALE}`);
  loadedLocale = load ? code : DEFAULT_LOCALE;
  loadedDictionary = strings[loadedLocale]?.() ?? {};
}

/**
 * Translates texts outside of all locale providers, such as titles that are set when a navigator is created.
 * Components use `useLocale` instead.
 */
export function translate(key: TextKey, values?: MessageValues, defaultText?: string): string {
  const text = loadedDictionary[key] || defaultText || key;
  if (text === key) logger.warn(`missing locKey(${key}) in ${loadedLocale}`);
  return createMessageFormatter(text, loadedLocale, values);
}
