const listeners = new Set<(isActive: boolean) => void>();

export function onAppActiveChange(listener: (isActive: boolean) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Sends the app to the background or brings it back. */
export function setAppActive(active: boolean): void {
  for (const listener of [...listeners]) listener(active);
}
