import { requireOptionalNativeModule } from 'expo';
import type { LaunchOptions } from './launchOptions';

/** The app's own native module. Each member exists only on platforms that support it. */
export interface NativeModule {
  /** iOS only: there, the native app can't pass initial properties to the root component. */
  launchOptions?: LaunchOptions;
  setLogThreshold?(level: number): void;
  forbidScreenshots?(): Promise<void>;
  allowScreenshots?(): Promise<void>;
}

export const ZizaziVizeriNative = requireOptionalNativeModule<NativeModule>('ZizaziVizeriNative') ?? {};
