/** Returns the signal that can abort a request with these arguments of `fetch`. */
export const getAbortSignal = (...[input, init]: Parameters<typeof fetch>): AbortSignal | undefined =>
  init?.signal ?? (input instanceof Request ? input.signal : undefined);
