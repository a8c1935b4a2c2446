export type OperatingSystem = 'ios' | 'android' | 'web';

/** Filled in at build time by Expo's Babel preset. Plain Node, which runs the tests, counts as a browser. */
export const operatingSystem = (process.env.EXPO_OS ?? 'web') as OperatingSystem;
