import { useCallback, useEffect, useRef, useState } from 'react';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';

const logger = new Logger('DevTools');

/** Does what a control stands for. A failure ends it, and is logged. */
export async function attempt(failureText: string, action: () => unknown): Promise<void> {
  try {
    await action();
  } catch (failure) {
    logger.error(failureText, failure);
  }
}

/** Loads at first and whenever `load` is another function. The latest load counts; if it fails, the value stays. */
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

/** A switch that is kept on the phone: it moves once the new position is stored. */
export function useStoredSwitch(read: () => Promise<boolean>, write: (isOn: boolean) => Promise<void>) {
  const { value, reload } = useAsyncValue(read, 'Could not read a switch');
  const change = (isOn: boolean) => attempt('Could not store a switch', () => write(isOn).then(reload));
  return [value, change] as const;
}
