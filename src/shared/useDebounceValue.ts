import { useDebounceValue as useRestedValue } from '@/components/forms/useDebounceValue';

/** The value once it has rested for the delay. An emptied one counts at once, unless a delay is given. */
export function useDebounceValue<Value>(value: Value, delay = value ? 200 : 0): Value {
  const restedValue = useRestedValue(value, delay);
  return delay > 0 ? restedValue : value;
}
