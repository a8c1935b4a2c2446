/**
 * Converts "true" and "false" to booleans, and returns other values as they are. Settings and documents store some
 * flags as strings, and the string "false" is truthy.
 */
export const parseBoolean = <Value>(value: Value): Value | boolean =>
  value === 'true' || value === 'false' ? value === 'true' : value;
