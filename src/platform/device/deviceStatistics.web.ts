import type { DeviceStatistics } from './deviceStatistics';

/** Undefined, because browsers don't tell pages how much memory and storage the device uses. */
export const deviceStatistics: DeviceStatistics | undefined = undefined;
