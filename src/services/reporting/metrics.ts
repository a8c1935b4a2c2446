/*
 * Sends named metrics to the monitoring service and hooks into unhandled errors, unhandled
 * rejections and low memory. `initializeMetrics` registers three handlers, which pass through
 * `report` to add the current environment, then through `recordMetricWithResourceUsage` to add
 * memory and storage, and end in `recordMetric`. The module's `environment` variable links these
 * steps: it supplies the value for the handlers and shows whether they are already registered.
 */
import { deviceStatistics } from '@/platform/device/deviceStatistics';
import { onUncaughtError, onUnhandledRejection } from '@/platform/reporting/unhandledErrors';
import { toError } from '../errors';
import { Logger } from '../logging/logger';
import type { EnvironmentConfig } from '../settings/configuration';
import { getMonitoring } from './datadog';

export const metricEventTypes = {
  UNHANDLED_EXCEPTION: 'Unhandled Exception',
  UNHANDLED_REJECTED_PROMISE: 'Unhandled Rejected Promise',
  LOW_MEMORY_WARNING: 'Low Memory Warning',
  SCREEN_RENDER: 'Screen Render',
  RESOURCE_USAGE: 'Resource Usage',
  EVENT_DOWNLOAD: 'Event Download',
  EVENT_DOWNLOAD_FAILURE: 'Event Download Failed',
  EVENT_PREVIEW_DOWNLOAD: 'Event Preview Download',
  EVENT_PREVIEW_DOWNLOAD_FAILURE: 'Event Preview Download Failed',
  MAGIC_LINK_OPENED: 'Magic Link Opened',
} as const;

export interface MetricAttributes {
  /** The environment's configuration decides whether the metric is recorded. */
  environment: string;
  error?: { message: string; stack?: string };
  [name: string]: unknown;
}

const logger = new Logger('Metrics');

/**
 * Sends a metric to the monitoring service: as an action if `isAction` is set, as an error if the attributes contain
 * one, otherwise as a warning. Never throws.
 */
export async function recordMetric(
  name: string,
  attributes: MetricAttributes,
  isAction = false,
): Promise<void> {
  // The lookup is inside the `try` as well, because `getConfig` throws for an environment that
  // isn't configured.
  try {
    const monitoring = getMonitoring(attributes.environment);
    if (isAction) await monitoring?.addAction(name, attributes);
    else if (attributes.error) await monitoring?.addError(name, attributes.error.stack ?? '', attributes);
    else await monitoring?.warn(name, attributes);
  } catch {
    // Users needn't know that a metric was lost.
  }
}

async function recordMetricWithResourceUsage(name: string, attributes: MetricAttributes): Promise<void> {
  // The readings come last and so replace attributes of the same name.
  await recordMetric(name, { ...attributes, ...readResourceUsage() });
}

function readResourceUsage(): Record<string, number | undefined> {
  // One `try` covers both readings: if storage fails, the memory values that were already read are
  // given up too. Where `deviceStatistics` is undefined nothing fails, and the fields are present
  // but undefined.
  try {
    const memory = deviceStatistics?.readMemory();
    const storage = deviceStatistics?.readStorage();
    return {
      MemoryAppUsed: memory?.appUsed,
      MemorySystemTotal: memory?.systemTotal,
      MemorySystemFree: memory?.systemFree,
      MemorySystemUsed: memory?.systemUsed,
      StorageTotal: storage?.total,
      StorageFree: storage?.free,
      StorageUsed: storage?.used,
    };
  } catch (error) {
    // The report is sent without these values, since its error matters more.
    logger.warn('Unable to read memory and storage', error);
    return {};
  }
}

/**
 * Undefined until the first `initializeMetrics`, which is how a repeated call is recognised.
 */
let environment: string | undefined;

/** Starts to report unhandled errors and low memory. If start-up is retried, only the environment changes. */
export function initializeMetrics(config: EnvironmentConfig): void {
  // Must be read before the assignment below, which would make the first call look like a repeated
  // one, and no handler would be registered.
  const isWatching = environment !== undefined;
  environment = config.environment;
  if (isWatching) return;
  onUncaughtError(reportUncaughtError);
  onUnhandledRejection(reportUnhandledRejection);
  deviceStatistics?.onLowMemory(reportLowMemory);
}

function reportUncaughtError(thrown: unknown): void {
  // JavaScript can throw values of any type, so the value is converted before its stack is read.
  const error = toError(thrown);
  const { stack } = error;
  // Reported before it is logged. The report runs synchronously as far as the call to `addError`,
  // so the monitoring service has the error before the logger is called.
  report(metricEventTypes.UNHANDLED_EXCEPTION, { error, stack });
  logger.error(`[${metricEventTypes.UNHANDLED_EXCEPTION}] Error: ${error} Stack: ${stack}`);
}

function reportUnhandledRejection(reason: unknown): void {
  // A reason may be undefined, null or a plain string. None of these has a message or stack, so
  // the defaults apply: rejecting with 'x' sends an empty message, while the log entry below still
  // receives 'x' itself.
  const { message = '', stack = '' } = (reason ?? {}) as Partial<Error>;
  report(metricEventTypes.UNHANDLED_REJECTED_PROMISE, { error: { message, stack } });
  logger.warn(`[${metricEventTypes.UNHANDLED_REJECTED_PROMISE}] ${message}`, reason);
}

function reportLowMemory(): void {
  const memory = deviceStatistics?.readMemory();
  // A value that the device doesn't provide appears as the word "undefined", for example
  // "SystemFree: undefined".
  const m = `MemoryAppUsed: ${memory?.appUsed} SystemTotal: ${memory?.systemTotal} SystemFree: ${memory?.systemFree} SystemUsed: ${memory?.systemUsed}`;
  logger.warn(`[${metricEventTypes.LOW_MEMORY_WARNING}] ${m}`);
  // These attributes contain no `error`, so `recordMetric` sends a warning.
  report(metricEventTypes.LOW_MEMORY_WARNING, { m });
}

function report(name: string, attributes: Omit<MetricAttributes, 'environment'>): void {
  // Deliberately not awaited: the handlers are synchronous. The steps behind it catch failed
  // readings and failed sends, which would otherwise surface as unhandled rejections and be
  // reported in turn.
  recordMetricWithResourceUsage(name, { ...attributes, environment: environment ?? '' });
}
