// Replaces the polyfill that the chat kit installs, since phones and browsers already have `URL`.
export function setupURLPolyfill() {}
