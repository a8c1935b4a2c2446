import { createContext, useContext } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** Whether the component is inside a React Native `Modal`. */
export const InModalContext = createContext(false);

type DialogName = { 'aria-label'?: string } | { 'aria-labelledby': string };

/**
 * Returns the props that make a view a dialog for screen readers. In browsers, a surrounding `Modal` already is the
 * dialog, so the view gets none.
 */
export function useDialogRole(name: DialogName) {
  const isInModal = useContext(InModalContext);
  if (isInModal && operatingSystem === 'web') return undefined;
  // React Native 0.86's `View` ignores `aria-modal`, so without `accessibilityViewIsModal`, VoiceOver would also read
  // the screen behind the dialog. Not inside a `Modal`, which may show a notice beside the dialog.
  return { role: 'dialog', 'aria-modal': true, accessibilityViewIsModal: !isInModal, ...name } as const;
}
