type Listener = (message: string, failure: unknown) => void;

const listeners = new Set<Listener>();

/** Tells of the failures that a database goes on after. Callers may not learn of them, so they belong in the log. */
export function onSetback(listener: Listener): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

export function reportSetback(message: string, failure: unknown): void {
  for (const listener of [...listeners]) listener(message, failure);
}
