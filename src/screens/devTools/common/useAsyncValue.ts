import { useCallback, useEffect, useRef, useState } from 'react';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('DevTools');

/** Runs the action of a control. If that fails, the error is only logged. */
export async function attempt(failureText: string, action: () => unknown): Promise<void> {
  try {
    await action();
  } catch (failure) {
    logger.error(failureText, failure);
  }
}

/**
 * Calls `load` at first and whenever it is another function. Only the latest call counts. If that fails, the value
 * stays.
 */
export function useAsyncValue<Value>(load: () => Promise<Value>, failureText: string) {
  const [state, setState] = useState<{ value?: Value; error?: Error }>({});
  const latest = useRef(0);
  const reload = useCallback(async () => {
    const turn = ++latest.current;
    try {
      const value = await load();
      if (turn === latest.current) setState({ value });
    } catch (failure) {
      logger.warn(failureText, failure);
      if (turn === latest.current) setState(({ value }) => ({ value, error: toError(failure) }));
    }
  }, [load, failureText]);
  useEffect(() => void reload(), [reload]);
  return { ...state, reload };
}

/**
 * Returns the value and the setter of a switch that is stored on the phone. The value changes only once it is stored.
 */
export function useStoredSwitch(read: () => Promise<boolean>, write: (isOn: boolean) => Promise<void>) {
  const { value, reload } = useAsyncValue(read, 'Could not read a switch');
  const change = (isOn: boolean) => attempt('Could not store a switch', () => write(isOn).then(reload));
  return [value, change] as const;
}
