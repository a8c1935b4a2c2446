import { keyValueStorage } from '@/platform/storage/keyValueStorage';
import { removeDateTimeOverride, setDateTimeOverride } from '../dates';

export const DATE_KEY = 'date';

/** Sets what the app takes as now, also after a restart. Without a date, the clock counts again. */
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
