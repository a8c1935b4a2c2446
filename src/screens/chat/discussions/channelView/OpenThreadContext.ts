import { createContext } from 'react';
import type { LocalMessage } from 'stream-chat';

/** The kit's own way to open a thread would also turn the room's input to it. */
export const OpenThreadContext = createContext<((message: LocalMessage) => void) | undefined>(undefined);
