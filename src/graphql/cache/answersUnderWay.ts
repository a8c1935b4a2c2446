import type { ApolloCache } from '@apollo/client';

// A query reads its documents one after the other, and the client writes its answer at the end. When a document
// changes in between, the monitor finds nothing cached yet, or its update is overwritten by the older answer.

interface Traffic {
  answers: Set<Promise<unknown>>;
  updates: number;
}

const trafficByCache = new WeakMap<ApolloCache, Traffic>();

function trafficOf(cache: ApolloCache): Traffic {
  const traffic = trafficByCache.get(cache) ?? { answers: new Set(), updates: 0 };
  trafficByCache.set(cache, traffic);
  return traffic;
}

/** The promise is the very one that the client waits for: who joins it later goes on after the client's write. */
export function noteAnswerUnderWay(cache: ApolloCache, answer: Promise<unknown>): void {
  const { answers } = trafficOf(cache);
  const forget = () => answers.delete(answer);
  answers.add(answer);
  answer.then(forget, forget);
}

/** Updates at once, as a query may wait long for a service, and again when the answers under way are written. */
export async function updateBehindAnswers(cache: ApolloCache, update: () => Promise<void>): Promise<void> {
  const traffic = trafficOf(cache);
  const olderAnswers = [...traffic.answers];
  traffic.updates++;
  try {
    await update();
    if (olderAnswers.length === 0) return;
    await Promise.allSettled(olderAnswers);
    await update();
  } finally {
    traffic.updates--;
  }
}

/** Whether entries may be older than their documents: no new answer is to be made of them then. */
export const isCatchingUp = (cache: ApolloCache): boolean => trafficOf(cache).updates > 0;
