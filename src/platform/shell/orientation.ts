import { lockAsync, OrientationLock, unlockAsync } from 'expo-screen-orientation';
import { deviceInfo } from '../device/deviceInfo';

/** The shells start upright. Phones stay so, tablets may turn. */
export const lockPhoneOrientation = (): Promise<void> =>
  deviceInfo.isTablet ? unlockAsync() : lockAsync(OrientationLock.PORTRAIT_UP);
