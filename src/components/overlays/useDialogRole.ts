import { createContext, useContext } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** True inside the platform's modal. */
export const InModalContext = createContext(false);

type DialogName = { 'aria-label'?: string } | { 'aria-labelledby': string };

/** Makes a view a dialog for screen readers. In a browser, a modal around the view is that dialog already. */
export function useDialogRole(name: DialogName) {
  const isInDialog = useContext(InModalContext) && operatingSystem === 'web';
  return isInDialog ? undefined : ({ role: 'dialog', 'aria-modal': true, ...name } as const);
}
