import type { ReactElement } from 'react';
import { useNavigationRef } from '../navigationHooks';

/** Returns functions that open an element over the caller's screen, and close it again. */
export function useModalContent() {
  const navigation = useNavigationRef();
  return {
    open: (modalContent: ReactElement) => navigation.current.navigate('ModalContent', { modalContent }),
    close: () => {
      // If the caller's screen is focused again, the element has already closed, and `goBack` would leave the screen
      // itself.
      if (!navigation.current.isFocused()) navigation.current.goBack();
    },
  };
}
