import { Logger } from '@/services/logging/logger';
import { getDeviceLocale } from './deviceLanguage';
import { createMessageFormatter, type MessageValues } from './messageFormat';
import { DEFAULT_LOCALE, type StringsDictionary, strings } from './strings';
import type { TextKey } from './textKey';

const logger = new Logger('localization');

let loadedLocale = DEFAULT_LOCALE;
let loadedDictionary: StringsDictionary = strings[DEFAULT_LOCALE]?.() ?? {};

/** Chooses the language of the texts that no locale provider reaches: the device's, once, at start-up. */
export function initLocalization(code = getDeviceLocale()): void {
  const load = strings[code];
  if (!load) logger.warn(`could not find ${code}, defaulting to ${DEFAULT_LOCALE}`);
  loadedLocale = load ? code : DEFAULT_LOCALE;
  loadedDictionary = strings[loadedLocale]?.() ?? {};
}

/** For texts outside every locale provider, such as titles that are fixed when a navigator is built. */
export function translate(key: TextKey, values?: MessageValues, defaultText?: string): string {
  const text = loadedDictionary[key] || defaultText || key;
  if (text === key) logger.warn(`missing locKey(${key}) in ${loadedLocale}`);
  return createMessageFormatter(text, loadedLocale, values);
}
