import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { removeDateTimeOverride, setDateTimeOverride } from '../dates';

export const DATE_KEY = 'date';

/**
 * Sets a date and time that the app uses in place of the current one, also after a restart. Without a date, the app
 * uses the current time again.
 */
export async function storeDateOverride(date: Date | undefined): Promise<void> {
  if (date) {
    await keyValueStorage.setItem(DATE_KEY, JSON.stringify(date));
    setDateTimeOverride(date);
  } else {
    await keyValueStorage.removeItem(DATE_KEY);
    removeDateTimeOverride();
  }
}

export async function applyStoredDate(): Promise<void> {
  const stored = await keyValueStorage.getItem(DATE_KEY);
  if (stored) setDateTimeOverride(new Date(JSON.parse(stored)));
}
