import { Logger } from '@/services/logging/logger';
import { DEFAULT_LOCALE, strings } from '../strings';
import type { TextKey } from '../textKey';

const logger = new Logger('EventSearchList');

/** One of the app's own texts, for where no locale provider is in reach. */
export function overrideDefaultTranslation(key: TextKey, locale?: string | null): string {
  const code = locale || DEFAULT_LOCALE;
  const loadStrings = strings[code] ?? strings[code.split('-')[0] ?? ''];
  if (!loadStrings) logger.error(`Invalid locale : ${code}`);
  return loadStrings?.()[key] || strings[DEFAULT_LOCALE]?.()[key] || key;
}
