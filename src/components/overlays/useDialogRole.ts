import { createContext, useContext } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** True inside the platform's modal. */
export const InModalContext = createContext(false);

type DialogName = { 'aria-label'?: string } | { 'aria-labelledby': string };

/** Makes a view a dialog for screen readers. In a browser, a modal around the view is that dialog already. */
export function useDialogRole(name: DialogName) {
  const isInModal = useContext(InModalContext);
  if (isInModal && operatingSystem === 'web') return undefined;
  // React Native's View doesn't know `aria-modal`. Over its own screen, VoiceOver would go on reading that screen; in
  // a modal, a notice may stand beside the dialog.
  return { role: 'dialog', 'aria-modal': true, accessibilityViewIsModal: !isInModal, ...name } as const;
}
