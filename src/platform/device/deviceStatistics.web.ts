import type { DeviceStatistics } from './deviceStatistics';

/** A browser keeps its device to itself. */
export const deviceStatistics: DeviceStatistics | undefined = undefined;
