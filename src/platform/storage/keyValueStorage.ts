import AsyncStorage from '@react-native-async-storage/async-storage';

/** Persistent storage for strings. Not for secrets: anybody with the unlocked phone can read them. */
export interface KeyValueStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  getAllKeys(): Promise<readonly string[]>;
}

export const keyValueStorage: KeyValueStorage = AsyncStorage;
