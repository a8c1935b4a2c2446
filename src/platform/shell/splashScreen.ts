import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** Keeps the splash screen until `hideSplashScreen`. Must be called before the first render. */
export const preventSplashScreenAutoHide = async (): Promise<void> => {
  await preventAutoHideAsync();
};

export function hideSplashScreen(): Promise<void> {
  // On Android 12 and 13, expo-splash-screen 57 can't hide the splash screen after the user has left the app, unless
  // its options are set again (expo/expo#49048).
  setOptions({});
  return hideAsync();
}
