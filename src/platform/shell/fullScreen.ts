import { NavigationBar } from 'expo-navigation-bar';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { Platform } from 'react-native';
import { lockPhoneOrientation } from './orientation';

/** Turns the screen on its side and puts Android's navigation bar away, or brings both back. */
export async function setFullScreen(isFullScreen: boolean): Promise<void> {
  if (Platform.OS === 'android') NavigationBar.setHidden(isFullScreen);
  await (isFullScreen ? lockAsync(OrientationLock.LANDSCAPE) : lockPhoneOrientation());
}
