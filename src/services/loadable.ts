import { toError } from './errors';

/** State of a screen that needs data before it can show its content. */
export type Loadable<Value> =
  | { is: 'loading' }
  | { is: 'ready'; value: Value }
  | { is: 'failed'; error: Error; retry: () => void };

/** The part of a query's result that `toLoadable` needs. */
interface QueryResult<Data> {
  data?: Data | null;
  error?: unknown;
  refetch: () => unknown;
}

/**
 * Converts the result of a query to the state of its screen. Once loaded, data stays on the screen during a refetch,
 * and also if that fails. A skipped query counts as loading.
 */
export function toLoadable<Data, Value>(
  { data, error, refetch }: QueryResult<Data>,
  select: (data: Data) => Value,
): Loadable<Value> {
  if (data) return { is: 'ready', value: select(data) };
  if (!error) return { is: 'loading' };
  // Ignores a failed refetch, since the query then returns the new error itself.
  const retry = () => void Promise.resolve(refetch()).catch(() => undefined);
  return { is: 'failed', error: toError(error), retry };
}
