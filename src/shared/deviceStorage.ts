import { useMemo } from 'react';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { Logger } from '@/services/logging/logger';

/** Storage key: whether a branded app still has to tell users that some of its events are only found by searching. */
export const BRANDED_APP_ALERT_KEY = 'DisplayBrandedAppHiddenAlert';

/** Storage key: whether a new message starts with the picker for group chats. The developer tools set it. */
export const GROUP_MESSAGING_KEY = 'GroupMessagingFeatureFlag';

const logger = new Logger('useAsyncStorage');

/** Returns functions that read, save and remove one value, which the device's storage holds as JSON. */
export function useAsyncStorage<Value>(key: string, defaultValue: Value) {
  return useMemo(
    () => ({
      async getDataFromStorage(callback: (value: Value) => void): Promise<void> {
        try {
          const stored = await keyValueStorage.getItem(key);
          callback(stored === null ? defaultValue : JSON.parse(stored));
        } catch (error) {
          logger.error('An error occurred getting data from local storage.', error);
        }
      },

      async saveDataToStorage(value: Value, callback?: (stored: string) => void): Promise<void> {
        try {
          const text = JSON.stringify(value);
          await keyValueStorage.setItem(key, text);
          callback?.(text);
        } catch (error) {
          logger.error('An error occurred saving data to local storage.', error);
        }
      },

      async removeDataFromStorage(value: Value, callback?: (removed: string) => void): Promise<void> {
        try {
          await keyValueStorage.removeItem(key);
          callback?.(JSON.stringify(value));
        } catch (error) {
          logger.error('An error occurred removing data from local storage.', error);
        }
      },
    }),
    [key, defaultValue],
  );
}
