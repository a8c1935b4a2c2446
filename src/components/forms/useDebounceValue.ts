import { useEffect, useState } from 'react';

/** The value once it has rested for the delay. */
export function useDebounceValue<Value>(value: Value, delay = 200): Value {
  const [rested, setRested] = useState(value);
  useEffect(() => {
    // As a function, since the state would call a value that is one.
    const timer = setTimeout(() => setRested(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return rested;
}
