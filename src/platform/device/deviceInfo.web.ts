import { expo as app } from '../../../app.json';
import type { DeviceInfo } from './deviceInfo';

export const deviceInfo: DeviceInfo = {
  osVersion: '',
  model: 'Browser',
  appName: app.name,
  appVersion: app.version,
  buildNumber: '0',
  bundleId: app.ios.bundleIdentifier,
  isTablet: false,
};
