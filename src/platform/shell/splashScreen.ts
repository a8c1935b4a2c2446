import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** Called before the first drawing: the picture then stays until `hideSplashScreen`. */
export const preventSplashScreenAutoHide = async (): Promise<void> => {
  await preventAutoHideAsync();
};

export function hideSplashScreen(): Promise<void> {
  // On Android 12 and 13 it forgets how to leave when people look away from the app (expo/expo#49048).
  setOptions({});
  return hideAsync();
}
