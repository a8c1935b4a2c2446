import type { LaunchOptions } from './launchOptions';
import { ZizaziVizeriNative } from './nativeModule';

export const readLaunchOptions = (_fromShell: LaunchOptions): LaunchOptions =>
  ZizaziVizeriNative.launchOptions ?? {};
