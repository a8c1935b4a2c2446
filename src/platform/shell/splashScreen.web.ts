// A browser has no native splash screen.
export const keepSplashScreen = async (): Promise<void> => {};

export const hideSplashScreen = async (): Promise<void> => {};
