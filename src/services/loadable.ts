import { toError } from './errors';

/** What a screen that waits for its contents can be. */
export type Loadable<Value> =
  | { is: 'loading' }
  | { is: 'ready'; value: Value }
  | { is: 'failed'; error: Error; retry: () => void };

/** What every accessor of a query answers. */
interface QueryResult<Data> {
  data?: Data | null;
  error?: unknown;
  refetch: () => unknown;
}

/**
 * The one way from a query to a screen's state. What was read once stays on the screen while it is read anew,
 * and when that fails. A skipped query waits.
 */
export function toLoadable<Data, Value>(
  { data, error, refetch }: QueryResult<Data>,
  select: (data: Data) => Value,
): Loadable<Value> {
  if (data) return { is: 'ready', value: select(data) };
  if (!error) return { is: 'loading' };
  // A retry that fails comes back as the query's next error.
  const retry = () => void Promise.resolve(refetch()).catch(() => undefined);
  return { is: 'failed', error: toError(error), retry };
}
