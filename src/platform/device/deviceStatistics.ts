import { requireOptionalNativeModule } from 'expo';
import { Paths } from 'expo-file-system';
import { AppState } from 'react-native';

/** In bytes, as all statistics here. */
interface MemoryStatistics {
  appUsed: number;
  systemTotal: number;
  systemFree: number;
  systemUsed: number;
}

interface StorageStatistics {
  total: number;
  free: number;
  used: number;
}

export interface DeviceStatistics {
  /** Undefined when the shell can't tell. */
  readMemory(): MemoryStatistics | undefined;
  readStorage(): StorageStatistics;
  /** Calls back whenever the system runs short of memory. */
  onLowMemory(listener: () => void): void;
}

const deviceMemory = requireOptionalNativeModule<{ read(): MemoryStatistics }>('DeviceMemory');

export const deviceStatistics: DeviceStatistics | undefined = {
  readMemory: () => deviceMemory?.read(),
  readStorage: () => {
    const { totalDiskSpace: total, availableDiskSpace: free } = Paths;
    return { total, free, used: total - free };
  },
  onLowMemory: (listener) => {
    AppState.addEventListener('memoryWarning', listener);
  },
};
