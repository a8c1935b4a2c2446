import { getTooManyFactsFact } from './factProviders';
import { FactStore, type ReportedFact } from './factStore';

/** Sends facts without returning whether they have arrived. */
export type Reporter = (facts: ReportedFact[]) => void;

export interface ReportingOptions {
  analyticsReporter?: Reporter;
  maxWaitMs?: number;
  maxFactsPerInterval?: number;
  hasInternetConnectivity?: boolean;
}

export const mockAnalyticsReporter = (): Reporter => () => undefined;

/**
 * Returns a throttled function that sends all facts of the store: at once on the first call, then at most once every
 * `maxWaitMs`.
 */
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
    // Cleared first: sending throws for a fact that can't be serialised as JSON, which would then block all later
    // facts.
    store.clear();
    analyticsReporter(facts.length >= maxFactsPerInterval ? [getTooManyFactsFact(facts)] : facts);
  });
}

/**
 * Runs the work at once on the first call. All calls during the next `periodMs` together run it once more at the end.
 */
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

/** Adds facts to the store, and sends them if the phone is online. */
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
