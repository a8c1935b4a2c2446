/**
 * Calls the listener with each uncaught error, and then the previous handler, which decides what happens to the app.
 */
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

/** Functions of the JavaScript engine Hermes that are not part of the language. */
interface Engine {
  enablePromiseRejectionTracker?(options: {
    allRejections: boolean;
    onUnhandled(id: number, reason: unknown): void;
    onHandled(id: number): void;
  }): void;
}

/** Calls the listener with the reason of each unhandled promise rejection. */
export function onUnhandledRejection(listener: (reason: unknown) => void): void {
  (HermesInternal as Engine | null)?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_id, reason) => listener(reason),
    onHandled: () => undefined,
  });
}
