import type { ReactElement } from 'react';
import { useNavigationRef } from '../navigationHooks';

/** Lays something over the caller's screen, and takes it away again. */
export function useModalContent() {
  const navigation = useNavigationRef();
  return {
    open: (modalContent: ReactElement) => navigation.current.navigate('ModalContent', { modalContent }),
    close: () => {
      // A second press would close the screen beneath.
      if (!navigation.current.isFocused()) navigation.current.goBack();
    },
  };
}
