import type { NativeModule } from './nativeModule';

export const ZizaziVizeriNative: NativeModule = {};
