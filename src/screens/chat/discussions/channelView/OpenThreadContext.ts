import { createContext } from 'react';
import type { LocalMessage } from 'stream-chat';

/**
 * The function that opens a message's thread. That of stream-chat-expo 9 would also make the discussion's input write
 * into the thread.
 */
export const OpenThreadContext = createContext<((message: LocalMessage) => void) | undefined>(undefined);
