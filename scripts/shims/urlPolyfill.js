// Phones and browsers have a `URL` already.
export function setupURLPolyfill() {}
