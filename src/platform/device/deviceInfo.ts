/*
 * Reads the details of the device and the app once, when the module is first imported, and turns
 * each missing text into an empty string, so callers of `deviceInfo` need no null checks.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';

export interface DeviceInfo {
  osVersion: string;
  model: string;
  /** The app's name as the system shows it. */
  appName: string;
  appVersion: string;
  buildNumber: string;
  bundleId: string;
  isTablet: boolean;
}

export const deviceInfo: DeviceInfo = {
  osVersion: Device.osVersion ?? '',
  model: Device.modelName ?? '',
  appName: Application.applicationName ?? '',
  appVersion: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  bundleId: Application.applicationId ?? '',
  isTablet: Device.deviceType === Device.DeviceType.TABLET,
};
