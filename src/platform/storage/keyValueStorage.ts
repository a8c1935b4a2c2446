import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that survive a restart, readable by whoever holds the unlocked phone: no place for secrets. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getAllKeys(): Promise<readonly string[]>;
}

export const keyValueStorage: KeyValueStorage = AsyncStorage;
