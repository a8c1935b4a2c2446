import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import { deviceInfo } from '../device/deviceInfo';

/** Locks phones in portrait, and lets tablets rotate. The native app starts in portrait on both. */
export const lockPhoneOrientation = (): Promise<void> =>
  deviceInfo.isTablet ? unlockAsync() : lockAsync(OrientationLock.PORTRAIT_UP);
