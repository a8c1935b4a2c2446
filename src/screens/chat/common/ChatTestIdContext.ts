import { createContext } from 'react';

/**
 * The test identifier of the chat, for components that stream-chat-expo renders. The library keeps the components of
 * the first render, so they can't get it as a property.
 */
export const ChatTestIdContext = createContext({ testID: '' });
