import { operatingSystem } from '@/platform/device/operatingSystem';

/** In milliseconds. */
export const CLOSING_TIME = 500;

/** Goes on when a dialog has closed: until it has faded, iOS neither opens nor closes another screen. */
export const afterDialog = (goOn: () => void) =>
  void setTimeout(goOn, operatingSystem === 'ios' ? CLOSING_TIME : 0);
