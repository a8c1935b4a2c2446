const listeners = new Set<(isActive: boolean) => void>();

export function onAppActiveChange(listener: (isActive: boolean) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Simulates that the app goes to the background or returns from it. */
export function setAppActive(active: boolean): void {
  for (const listener of [...listeners]) listener(active);
}
