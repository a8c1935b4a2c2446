/** Settings and documents hold some flags as texts, and "false" would count as set. */
export const parseBoolean = <Value>(value: Value): Value | boolean =>
  value === 'true' || value === 'false' ? value === 'true' : value;
