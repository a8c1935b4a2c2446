import { getDeviceTimezone } from '@/services/dates';
import { useAppState } from './useAppState';

/** Returns the phone's time zone, which may change while the app is in the background. */
export function useDeviceTimezone(): string {
  useAppState();
  return getDeviceTimezone();
}
