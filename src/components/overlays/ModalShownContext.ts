import { createContext } from 'react';

/**
 * Whether the surrounding `Modal`, if any, is on the screen. On Android, a text field that takes the focus earlier
 * doesn't open the keyboard.
 */
export const ModalShownContext = createContext(true);
