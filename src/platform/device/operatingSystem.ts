export type OperatingSystem = 'ios' | 'android' | 'web';

/**
 * Operating system of the device. Expo's Babel preset inserts it at build time. Node.js, which runs the tests, counts
 * as a browser.
 */
export const operatingSystem = (process.env.EXPO_OS ?? 'web') as OperatingSystem;
