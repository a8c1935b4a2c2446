import { useMemo } from 'react';
import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { Logger } from '@/services/logging/logger';

/** Whether a branded app still has to say that some of its events are found only by searching. */
export const BRANDED_APP_ALERT_KEY = 'DisplayBrandedAppHiddenAlert';

/** Whether a new message begins with the picker for groups. The developer tools set it. */
export const GROUP_MESSAGING_KEY = 'GroupMessagingFeatureFlag';

const logger = new Logger('useAsyncStorage');

/** One value, kept as JSON under its key of the device's storage. */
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
