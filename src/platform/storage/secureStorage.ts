import { AFTER_FIRST_UNLOCK, getItemAsync, setItemAsync } from 'expo-secure-store';

export interface SecureStorage {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
}

// Readable after the first unlock, because the system may start the app while the phone is locked.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK };

export const secureStorage: SecureStorage = {
  getItem: (key) => getItemAsync(key, options),
  setItem: (key, value) => setItemAsync(key, value, options),
};
