import { Logger } from '@/services/logging/logger';
import { createMessageFormatter, type MessageValues } from './messageFormat';
import { DEFAULT_LOCALE, type StringsDictionary, strings } from './strings';
import type { TextKey } from './textKey';

export type Translate = (key: TextKey, values?: MessageValues) => string;

const logger = new Logger('useLocale');
const fallbackDictionary = strings[DEFAULT_LOCALE]?.() ?? {};

function format(text: string | undefined, locale: string, values?: MessageValues): string | undefined {
  try {
    return text && createMessageFormatter(text, locale, values);
  } catch {
    return undefined;
  }
}

/**
 * Creates `translate` for one language. English replaces missing texts. The dictionary also contains texts by the
 * event's organiser. If such a text is no valid message, or needs a value that the screen doesn't pass, the catalogue's
 * text replaces it.
 */
export function createTranslate(locale: string, dictionary: StringsDictionary): Translate {
  return (key, values) => {
    const own = Object.hasOwn(dictionary, key) ? dictionary[key] : undefined;
    const english = fallbackDictionary[key];
    if ((own || english || key) === key) {
      logger.warn(`Missing localeKey(${key}) in ${locale}`);
      return key;
    }
    const translated = own
      ? (format(own, locale, values) ?? format(strings[locale]?.()[key], locale, values))
      : undefined;
    // The English text needs English plural rules: Japanese, for example, has one form for all numbers.
    return translated ?? format(english, DEFAULT_LOCALE, values) ?? key;
  };
}
