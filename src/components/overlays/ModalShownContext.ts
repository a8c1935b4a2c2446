import { createContext } from 'react';

/** False inside a window of Android's until it shows: a field that takes the focus before gets no keyboard. */
export const ModalShownContext = createContext(true);
