/** Waits for the duration in milliseconds. Resolves early, and to false, if the signal aborts. */
export function waitUnlessAborted(duration: number, signal: AbortSignal): Promise<boolean> {
  if (signal.aborted) return Promise.resolve(false);
  return new Promise((resolve) => {
    const finish = () => {
      clearTimeout(timer);
      signal.removeEventListener('abort', finish);
      resolve(!signal.aborted);
    };
    const timer = setTimeout(finish, duration);
    signal.addEventListener('abort', finish);
  });
}
