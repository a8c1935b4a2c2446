import { requireOptionalNativeModule } from 'expo';
import type { NativeModule } from './nativeModule';

export const ZizaziVizeriNative: NativeModule =
  requireOptionalNativeModule<NativeModule>('ZizaziVizeriNative') ?? {};
