import { operatingSystem } from '@/platform/device/operatingSystem';

/** In milliseconds. */
export const DIALOG_CLOSE_DURATION_MS = 500;

/** Goes on when a dialog has closed: until it has faded, iOS neither opens nor closes another screen. */
export const runAfterDialogCloses = (goOn: () => void) =>
  void setTimeout(goOn, operatingSystem === 'ios' ? DIALOG_CLOSE_DURATION_MS : 0);
