/** Hands over every error that nobody caught. What becomes of the app is up to the handler before this one. */
export function onUncaughtError(listener: (error: unknown) => void): void {
  const previousHandler = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error) => {
    try {
      listener(error);
    } finally {
      previousHandler(error);
    }
  });
}

/** What the JavaScript engine offers beyond the language. */
interface Engine {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, reason: unknown): void;
    onHandled(id: number): void;
  }): void;
}

/** Hands over the reason of every failed promise that nobody looks after. */
export function onUnhandledRejection(listener: (reason: unknown) => void): void {
  (HermesInternal as Engine | null)?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => listener(reason),
    onHandled: () => undefined,
  });
}
