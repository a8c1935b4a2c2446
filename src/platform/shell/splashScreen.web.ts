// A browser has no native splash screen.
export const preventSplashScreenAutoHide = async (): Promise<void> => {};

export const hideSplashScreen = async (): Promise<void> => {};
