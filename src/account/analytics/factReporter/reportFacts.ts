import { getTooManyFactsFact } from './factProviders';
import { FactStore, type ReportedFact } from './factStore';

/** Sends facts and reports nothing back. */
export type Reporter = (facts: ReportedFact[]) => void;

export interface ReportingOptions {
  analyticsReporter?: Reporter;
  maxWaitMs?: number;
  maxFactsPerInterval?: number;
  hasInternetConnectivity?: boolean;
}

export const mockAnalyticsReporter = (): Reporter => () => undefined;

/** Makes a flush: it sends what the store holds, at once the first time, then once in `maxWaitMs` at most. */
export function reportPendingFacts(
  store: FactStore,
  {
    analyticsReporter = mockAnalyticsReporter(),
    maxWaitMs = 5000,
    maxFactsPerInterval = 20,
  }: ReportingOptions = {},
): () => void {
  return throttle(maxWaitMs, () => {
    const facts = [...store.get()];
    // Before they are sent: facts that can't be written as JSON must not hold up those after them.
    store.clear();
    analyticsReporter(facts.length >= maxFactsPerInterval ? [getTooManyFactsFact(facts)] : facts);
  });
}

/** Runs the work on the first call; calls soon after it are answered together once the period is over. */
function throttle(periodMs: number, work: () => void): () => void {
  let earliest = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  const run = () => {
    timer = undefined;
    earliest = performance.now() + periodMs;
    work();
  };
  return () => {
    if (timer) return;
    const wait = earliest - performance.now();
    if (wait > 0) timer = setTimeout(run, wait);
    else run();
  };
}

/** Adds a fact to the store and sends it, unless there is no connection to send it over. */
export function factReporter(
  fact: ReportedFact | ReportedFact[] | null | undefined,
  store: FactStore = new FactStore(),
  options: ReportingOptions = {},
  flush: () => void = reportPendingFacts(store, options),
): void {
  if (!fact) return;
  store.add(fact);
  if (options.hasInternetConnectivity ?? true) flush();
}
