import { requireOptionalNativeModule } from 'expo';
import { Paths } from 'expo-file-system';
import { AppState } from 'react-native';

/** Memory in bytes. */
interface MemoryStatistics {
  appUsed: number;
  systemTotal: number;
  systemFree: number;
  systemUsed: number;
}

/** Storage space in bytes. */
interface StorageStatistics {
  total: number;
  free: number;
  used: number;
}

export interface DeviceStatistics {
  /** Returns undefined if the build lacks the native module for memory statistics. */
  readMemory(): MemoryStatistics | undefined;
  readStorage(): StorageStatistics;
  /** Calls the listener whenever the system is low on memory. */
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
