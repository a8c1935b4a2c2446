import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import type { NativeModule } from './nativeModule';

export const ZizaziVizeriNative: NativeModule = {
  forbidScreenshots: () => preventScreenCaptureAsync(),
  allowScreenshots: () => allowScreenCaptureAsync(),
};
