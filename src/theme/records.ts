/** A record from a stored configuration. Its values come from outside, and may have any type. */
export type PlainRecord = Record<string, unknown>;

const prototypeNames = new Set(['__proto__', 'prototype', 'constructor']);

export const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const asRecord = (value: unknown): PlainRecord => (isRecord(value) ? value : {});

export const asString = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** Returns the value of an own property. Inherited ones count as undefined. */
export const getOwnProperty = (record: unknown, name: string): unknown =>
  typeof record === 'object' && record !== null && !prototypeNames.has(name) && Object.hasOwn(record, name)
    ? (record as PlainRecord)[name]
    : undefined;

export const safeEntries = (record: PlainRecord): [string, unknown][] =>
  Object.entries(record).filter(([name]) => !prototypeNames.has(name));

export function copyDeep<Value>(value: Value): Value;
export function copyDeep(value: unknown): unknown {
  if (Array.isArray(value)) return value.map((item) => copyDeep(item));
  if (!isRecord(value)) return value;
  // `Object.entries` would triple the time here, since each configuration copies thousands of style entries.
  const copy: PlainRecord = {};
  for (const name of Object.keys(value)) {
    if (!prototypeNames.has(name)) copy[name] = copyDeep(value[name]);
  }
  return copy;
}

/** Merges `changes` into a copy of `base`, at every depth. Arrays aren't merged but replaced. */
export function mergeDeep(base: unknown, changes: unknown): unknown {
  if (!isRecord(base) || !isRecord(changes)) return changes;
  const merged = { ...base };
  for (const [name, change] of safeEntries(changes))
    merged[name] = mergeDeep(getOwnProperty(base, name), change);
  return merged;
}
