import { getDeviceTimezone } from '@/services/dates';
import { useAppState } from './useAppState';

/** The zone of the phone's clock, which may be another when people return to the app. */
export function useDeviceTimezone(): string {
  useAppState();
  return getDeviceTimezone();
}
