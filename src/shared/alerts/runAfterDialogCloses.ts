import { operatingSystem } from '@/platform/device/operatingSystem';

export const DIALOG_CLOSE_DURATION_MS = 500;

/** Runs the callback once a closing dialog has faded out: until then, iOS neither opens nor closes another screen. */
export const runAfterDialogCloses = (goOn: () => void) =>
  void setTimeout(goOn, operatingSystem === 'ios' ? DIALOG_CLOSE_DURATION_MS : 0);
