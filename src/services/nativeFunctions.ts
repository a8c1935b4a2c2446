/*
 * Passes the log level and screenshot requests on to the native module, whose functions may be
 * absent. An absent log level function causes a warning, whereas absent screenshot functions are
 * skipped silently. Screenshot calls that fail are logged, so callers needn't catch anything.
 */
import { operatingSystem } from '@/platform/device/operatingSystem';
import { ZizaziVizeriNative } from '@/platform/shell/nativeModule';
import { Logger } from './logging/logger';

const logger = new Logger('zizaziVizeri');

export function setNativeLogLevel(level: number): void {
  if (ZizaziVizeriNative.setLogThreshold) ZizaziVizeriNative.setLogThreshold(level);
  else logger.warn(`setNativeLogLevel not available on ${operatingSystem}`);
}

/** Blocks screenshots and recordings of the current screen. Has an effect only on Android. */
export async function forbidScreenshot(): Promise<void> {
  try {
    // Awaited inside the `try`, since a rejected promise that was merely returned would escape the
    // `catch`.
    await ZizaziVizeriNative.forbidScreenshots?.();
  } catch (error) {
    logger.error('Unable to prevent screenshot', error);
  }
}

export async function allowScreenshot(): Promise<void> {
  try {
    await ZizaziVizeriNative.allowScreenshots?.();
  } catch (error) {
    logger.error('Unable to allow taking of screenshot', error);
  }
}
