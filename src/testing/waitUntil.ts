import { setTimeout as wait } from 'node:timers/promises';

/** Waits until the condition is true. The timeout is long, since tests may run on a busy machine. */
export async function waitUntil(isTrue: () => unknown): Promise<void> {
  for (const end = Date.now() + 30_000; !(await isTrue()); await wait(10)) {
    if (Date.now() > end) throw new Error(`Waited in vain for ${isTrue}`);
  }
}
