import { setTimeout as wait } from 'node:timers/promises';

/** On a busy machine anything may take long. */
export async function waitUntil(isTrue: () => unknown): Promise<void> {
  for (const end = Date.now() + 30_000; !(await isTrue()); await wait(10)) {
    if (Date.now() > end) throw new Error(`Waited in vain for ${isTrue}`);
  }
}
