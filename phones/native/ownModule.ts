import type { NativeModule } from '@/platform/shell/nativeModule';

/** The app's own native module on iOS. */
export const ownModule: NativeModule = { setLogThreshold: () => undefined };
