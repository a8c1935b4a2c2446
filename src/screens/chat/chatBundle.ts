// The one module of the chat that is imported on demand: what two such modules shared would be loaded at the
// start. The kit runs only when a screen draws something of it, not when the client connects.

export const requireClient = (): typeof import('stream-chat') => require('stream-chat');

export const requireKitViews = (): typeof import('./kitViews') => require('./kitViews');

/** Imports run with their first use, so the views alone don't bring the kit. */
export const requireKit = (): typeof import('stream-chat-expo') => require('stream-chat-expo');
