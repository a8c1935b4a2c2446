/** Plain data as stored configurations hold it, which comes from outside. */
export type PlainRecord = Record<string, unknown>;

const prototypeNames = new Set(['__proto__', 'prototype', 'constructor']);

export const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const asRecord = (value: unknown): PlainRecord => (isRecord(value) ? value : {});

export const asString = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** The member's own value: nothing that a record inherits counts. */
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
  // Each configuration copies thousands of style entries: lists of pairs on the way would triple the time.
  const copy: PlainRecord = {};
  for (const name of Object.keys(value)) {
    if (!prototypeNames.has(name)) copy[name] = copyDeep(value[name]);
  }
  return copy;
}

/** Lays `changes` over `base`, member by member at every depth. Lists are replaced whole. */
export function mergeDeep(base: unknown, changes: unknown): unknown {
  if (!isRecord(base) || !isRecord(changes)) return changes;
  const merged = { ...base };
  for (const [name, change] of safeEntries(changes))
    merged[name] = mergeDeep(getOwnProperty(base, name), change);
  return merged;
}
