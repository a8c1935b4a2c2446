import type { ReportedFact } from './factStore';

export interface StoreAction {
  type?: string;
  [name: string]: unknown;
}

/** Returns the facts to send for an action of a Redux store: one, several or none. */
export type FactProvider<State = unknown, Facts = ReportedFact | ReportedFact[] | null | undefined> = (
  stateBefore: State,
  action: StoreAction,
  stateAfter?: State,
) => Facts;

// Undefined on phones.
const page: Document | undefined = globalThis.document;

/** Returns the device id from the analytics cookie of the platform's web pages. */
export function readDeviceId(cookies: string): string | undefined {
  const cookie = cookies.split(';').find((text) => text.trim().startsWith('analytics='));
  return cookie?.split('device-id=')[1]?.split('&')[0];
}

const deviceId = page && readDeviceId(page.cookie);

/** Returns a fact with the default fields: the action's type, the time and, on web pages, the URL and the device id. */
export const defaultFactProvider = (_state: unknown, { type }: StoreAction): ReportedFact => ({
  type,
  ...(page && { location: page.location.href }),
  ...(deviceId && { deviceId }),
  ts: Date.now(),
});

export const nullFactProvider: FactProvider = () => null;

/** Combines providers that each handle one type of action. Other types of actions cause no facts. */
export const simpleFactProvider =
  <State>(providers: Record<string, FactProvider<State>>): FactProvider<State> =>
  (stateBefore, action, stateAfter) =>
    action.type && Object.hasOwn(providers, action.type)
      ? providers[action.type]?.(stateBefore, action, stateAfter)
      : undefined;

/**
 * Adds the fields of the base provider to all facts of the other provider. Fields of the facts themselves take
 * precedence.
 */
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

/** Returns the fact that is sent in place of too many facts at once. It contains the number of facts of each type. */
export function getTooManyFactsFact(facts: ReportedFact[]): ReportedFact {
  const counts: Record<string, number> = {};
  for (const { type } of facts) counts[String(type)] = (counts[String(type)] ?? 0) + 1;
  return {
    ...counts,
    ...defaultFactProvider(undefined, { type: 'quorvin-analytics-middleware/METRICS_THRESHOLD_VIOLATED' }),
  };
}
