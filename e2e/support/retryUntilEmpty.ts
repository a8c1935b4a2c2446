import { setTimeout as wait } from 'node:timers/promises';

/**
 * Repeats a search until it finds nothing or the time is up: what fades in, unfolds or loads isn't right at once. Looks
 * at least twice, however long a search takes.
 */
export async function retryUntilEmpty(
  find: () => string[] | Promise<string[]>,
  timeoutMs = 10_000,
): Promise<string[]> {
  const end = Date.now() + timeoutMs;
  for (;;) {
    const isLast = Date.now() > end;
    const found = await find();
    if (found.length === 0 || isLast) return found;
    await wait(100);
  }
}
