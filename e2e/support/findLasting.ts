import { setTimeout as wait } from 'node:timers/promises';

/** Looks again until nothing is left, or patience ends: what fades in, unfolds or loads isn't right at once. */
export async function findLasting(
  find: () => string[] | Promise<string[]>,
  patience = 10_000,
): Promise<string[]> {
  const end = Date.now() + patience;
  for (;;) {
    const found = await find();
    if (found.length === 0 || Date.now() > end) return found;
    await wait(100);
  }
}
