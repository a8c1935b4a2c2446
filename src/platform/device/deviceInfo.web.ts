/*
 * Fills the same record in a browser from app.json and the window's size at import, so later
 * resizing doesn't change `isTablet`.
 */
import { expo as app } from '../../../app.json';
import type { DeviceInfo } from './deviceInfo';

const MIN_TABLET_SIDE = 600;

const { innerWidth: width = 0, innerHeight: height = 0 } = globalThis;

export const deviceInfo: DeviceInfo = {
  osVersion: '',
  model: 'Browser',
  appName: app.name,
  appVersion: app.version,
  buildNumber: '0',
  bundleId: app.ios.bundleIdentifier,
  isTablet: Math.min(width, height) >= MIN_TABLET_SIDE,
};
