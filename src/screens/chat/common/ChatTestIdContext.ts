import { createContext } from 'react';

/** The kit keeps the parts that it was first given, so what they need of the frame comes this way. */
export const ChatTestIdContext = createContext({ testID: '' });
