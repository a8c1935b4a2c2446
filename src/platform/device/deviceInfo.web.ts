import { Dimensions } from 'react-native';
import { expo as app } from '../../../app.json';
import type { DeviceInfo } from './deviceInfo';

const SHORTEST_TABLET_SIDE = 600;

const { width, height } = Dimensions.get('window');

export const deviceInfo: DeviceInfo = {
  osVersion: '',
  model: 'Browser',
  appName: app.name,
  appVersion: app.version,
  buildNumber: '0',
  bundleId: app.ios.bundleIdentifier,
  isTablet: Math.min(width, height) >= SHORTEST_TABLET_SIDE,
};
