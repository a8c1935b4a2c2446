import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import type { AppConfig } from './appConfig';
import { isRecord, safeEntries } from './records';
import { defaultRuntimeConfig, getRuntimeConfig, type RuntimeConfig } from './runtimeConfig';

const logger = new Logger('EventThemeProvider');

/** Removes null properties, which the query returns for missing ones. Defaults replace only undefined ones. */
const withoutMissing = (stored: AppConfig): AppConfig =>
  Object.fromEntries(safeEntries({ ...stored }).filter(([, member]) => member !== null));

/**
 * Returns the runtime configuration of an event, even if the stored one is invalid. Invalid parts are replaced by the
 * default theme and styles. The settings are kept, since they restrict sections of the event to attendees who are
 * logged in.
 */
export function getEventConfig(stored?: AppConfig | null): RuntimeConfig {
  const unresolved: string[] = [];
  try {
    const config = getRuntimeConfig(stored && withoutMissing(stored), ({ slot, message }) => {
      unresolved.push(`${slot.join('.')}: ${message}`);
    });
    if (unresolved.length > 0) logger.warn('Style references without a value', unresolved);
    return config;
  } catch (error) {
    logger.error('Unable to use the stored app config', toError(error).message);
    return { ...defaultRuntimeConfig, settings: isRecord(stored?.settings) ? stored.settings : undefined };
  }
}
