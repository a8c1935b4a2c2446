type Listener = (thrown: unknown) => void;

const errorListeners: Listener[] = [];
const rejectionListeners: Listener[] = [];

export const onUncaughtError = (listener: Listener): void => void errorListeners.push(listener);

export const onUnhandledRejection = (listener: Listener): void => void rejectionListeners.push(listener);

/** Simulates an uncaught error without ending the test run. */
export function raiseUncaughtError(error: unknown): void {
  for (const listener of errorListeners) listener(error);
}

export function raiseUnhandledRejection(reason: unknown): void {
  for (const listener of rejectionListeners) listener(reason);
}
