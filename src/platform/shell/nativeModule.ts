import type { LaunchOptions } from './launchOptions';

/** The app's own native code. Each part exists only where the platform has what it steers. */
export interface NativeModule {
  /** On iOS, where the shell can give the root component no properties. */
  launchOptions?: LaunchOptions;
  setLogThreshold?(level: number): void;
  forbidScreenshots?(): Promise<void>;
  allowScreenshots?(): Promise<void>;
}

export const ZizaziVizeriNative: NativeModule = {};
