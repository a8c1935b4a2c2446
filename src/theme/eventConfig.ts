import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import type { AppConfig } from './appConfig';
import { isRecord, safeEntries } from './records';
import { defaultRuntimeConfig, getRuntimeConfig, type RuntimeConfig } from './runtimeConfig';

const logger = new Logger('EventThemeProvider');

/** A query answers null for each member that the event lacks. */
const withoutMissing = (stored: AppConfig): AppConfig =>
  Object.fromEntries(safeEntries({ ...stored }).filter(([, member]) => member !== null));

/**
 * The configuration of an event, whatever is stored for it: what can't be used falls back to the default
 * look, while the settings stay, because they lock sections of the event.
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
