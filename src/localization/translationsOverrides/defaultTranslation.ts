import { Logger } from '@/services/logging/logger';
import { DEFAULT_LOCALE, strings } from '../strings';
import type { TextKey } from '../textKey';

const logger = new Logger('EventSearchList');

/** Returns one of the app's own texts, for code that can't reach a locale provider. */
export function overrideDefaultTranslation(key: TextKey, locale?: string | null): string {
  const code = locale || DEFAULT_LOCALE;
  const loadStrings = strings[code] ?? strings[code.split('-')[0] ?? ''];
  if (!loadStrings) logger.error(`Invalid locale : ${code}`);
  return loadStrings?.()[key] || strings[DEFAULT_LOCALE]?.()[key] || key;
}
