import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';

/** Called before the first drawing: the picture then stays until `hideSplashScreen`. */
export const keepSplashScreen = async (): Promise<void> => {
  await preventAutoHideAsync();
};

export const hideSplashScreen = (): Promise<void> => hideAsync();
