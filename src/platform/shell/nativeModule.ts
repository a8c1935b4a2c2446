/** The app's own native functions. Each exists only where the platform has what it steers. */
export interface NativeModule {
  setLogThreshold?(level: number): void;
  forbidScreenshots?(): Promise<void>;
  allowScreenshots?(): Promise<void>;
}

export const ZizaziVizeriNative: NativeModule = {};
