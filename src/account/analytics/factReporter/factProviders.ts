import type { ReportedFact } from './factStore';

export interface StoreAction {
  type?: string;
  [name: string]: unknown;
}

/** Tells what an action of a state store means for analytics: one fact, several or none. */
export type FactProvider<State = unknown, Facts = ReportedFact | ReportedFact[] | null | undefined> = (
  stateBefore: State,
  action: StoreAction,
  stateAfter?: State,
) => Facts;

// Web pages have one, phones don't.
const page: Document | undefined = globalThis.document;

/** The id that the platform's web pages keep in their analytics cookie. */
export function readDeviceId(cookies: string): string | undefined {
  const cookie = cookies.split(';').find((text) => text.trim().startsWith('analytics='));
  return cookie?.split('device-id=')[1]?.split('&')[0];
}

const deviceId = page && readDeviceId(page.cookie);

/** What every fact carries that this package makes itself. */
export const defaultFactProvider = (_state: unknown, { type }: StoreAction): ReportedFact => ({
  type,
  ...(page && { location: page.location.href }),
  ...(deviceId && { deviceId }),
  ts: Date.now(),
});

export const nullFactProvider: FactProvider = () => null;

/** Leaves each type of action to a provider of its own. */
export const simpleFactProvider =
  <State>(providers: Record<string, FactProvider<State>>): FactProvider<State> =>
  (stateBefore, action, stateAfter) =>
    action.type && Object.hasOwn(providers, action.type)
      ? providers[action.type]?.(stateBefore, action, stateAfter)
      : undefined;

/** Lays the facts of one provider over the record of another, which all of them share. */
export const createFactProvider =
  <State>(
    isEnabled: boolean,
    baseProvider: FactProvider<State, ReportedFact>,
    factsProvider: FactProvider<State>,
  ): FactProvider<State, ReportedFact[] | null> =>
  (...change) => {
    if (!isEnabled) return null;
    const base = baseProvider(...change);
    return [factsProvider(...change) ?? []].flat().map((fact) => ({ ...base, ...fact }));
  };

/** Stands in for more facts than anybody should send at once: how many there were of each type. */
export function getTooManyFactsFact(facts: ReportedFact[]): ReportedFact {
  const counts: Record<string, number> = {};
  for (const { type } of facts) counts[String(type)] = (counts[String(type)] ?? 0) + 1;
  return {
    ...counts,
    ...defaultFactProvider(undefined, { type: 'quorvin-analytics-middleware/METRICS_THRESHOLD_VIOLATED' }),
  };
}
