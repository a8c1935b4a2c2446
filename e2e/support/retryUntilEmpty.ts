import { setTimeout as wait } from 'node:timers/promises';

/**
 * Repeats a search for faults until it finds none or the time is up: elements that are still fading in, unfolding or
 * loading may have faults. Searches at least twice, however long a search takes.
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
