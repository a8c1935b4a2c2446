type Listener = (message: string, failure: unknown) => void;

const listeners = new Set<Listener>();

/** Tells of the failures that a database goes on after. Callers may not learn of them, so they belong in the log. */
export function onHandledError(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export function reportHandledError(message: string, failure: unknown): void {
  for (const listener of [...listeners]) listener(message, failure);
}
