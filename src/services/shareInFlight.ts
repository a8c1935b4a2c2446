/** Starts the work, or returns the pending promise if work with this key is already running. */
export function shareInFlight<Result>(
  running: Map<string, Promise<Result>>,
  key: string,
  work: () => Promise<Result>,
): Promise<Result> {
  const started = running.get(key) ?? work().finally(() => running.delete(key));
  running.set(key, started);
  return started;
}
