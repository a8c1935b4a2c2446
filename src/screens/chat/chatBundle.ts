// The only module of the chat that is loaded with `import()`. If there were two, the modules that both need would be
// loaded at the start of the app. stream-chat-expo runs only when a screen renders one of its components, not when the
// client connects.

export const requireClient = (): typeof import('stream-chat') => require('stream-chat');

export const requireKitViews = (): typeof import('./kitViews') => require('./kitViews');

/** Loading the views doesn't run stream-chat-expo yet, since imported modules run only at their first use. */
export const requireKit = (): typeof import('stream-chat-expo') => require('stream-chat-expo');
