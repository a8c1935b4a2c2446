import { useEffect, useState } from 'react';

/**
 * Returns the value once it has stayed the same for the delay, in milliseconds. Unless a delay is given, an emptied
 * value is returned at once.
 */
export function useDebounceValue<Value>(value: Value, delay = value ? 200 : 0): Value {
  const [settledValue, setSettledValue] = useState(value);
  useEffect(() => {
    // The value is wrapped in a function, because the state would call a value that is a function itself.
    const timer = setTimeout(() => setSettledValue(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return delay > 0 ? settledValue : value;
}
