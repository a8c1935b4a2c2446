import { NavigationBar } from 'expo-navigation-bar';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Platform } from 'react-native';
import { lockPhoneOrientation } from './orientation';

/** Turns the screen to landscape and hides Android's navigation bar, or restores both. */
export async function setFullScreen(isFullScreen: boolean): Promise<void> {
  if (Platform.OS === 'android') NavigationBar.setHidden(isFullScreen);
  await (isFullScreen ? lockAsync(OrientationLock.LANDSCAPE) : lockPhoneOrientation());
}
