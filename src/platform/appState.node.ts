const listeners = new Set<(isActive: boolean) => void>();
let isActive = true;

export const isAppActive = (): boolean => isActive;

export function onAppActiveChange(listener: (isActive: boolean) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Sends the app to the background or brings it back. */
export function setAppActive(active: boolean): void {
  isActive = active;
  for (const listener of [...listeners]) listener(active);
}
