type Listener = (message: string, failure: unknown) => void;

const listeners = new Set<Listener>();

/**
 * Calls the listener with errors after which a database continues to work. Callers may not get these errors, so they
 * should be logged.
 */
export function onHandledError(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export function reportHandledError(message: string, failure: unknown): void {
  for (const listener of [...listeners]) listener(message, failure);
}
