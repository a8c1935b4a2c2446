/** Starts the work unless it is under way for this key: then everybody gets the same result. */
export function shareInFlight<Result>(
  running: Map<string, Promise<Result>>,
  key: string,
  work: () => Promise<Result>,
): Promise<Result> {
  const started = running.get(key) ?? work().finally(() => running.delete(key));
  running.set(key, started);
  return started;
}
