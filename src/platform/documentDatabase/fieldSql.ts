import { SORT_KEY_SEPARATOR } from './textFolding';

// SQL for the fields of a stored document. `table` is the table's alias with its dot, or nothing. Names of
// fields come from `parseField` and hold only letters, digits and "_".

/** The value as it stands in the document: a text, a number, 1 or 0 for a flag. */
export const fieldValueSql = (table: string, name: string): string => `(${table}body ->> '${name}')`;

/** The value as JSON, which tells `true` from 1 and "true". */
export const fieldJsonSql = (table: string, name: string): string => `(${table}body -> '${name}')`;

/**
 * What a field is compared, joined, sorted and indexed by: its number, or the `sortKey` of its text. One
 * form for everything, so that one index serves every use of a field.
 */
export function fieldSortKeySql(table: string, name: string): string {
  if (name === 'type') return `${table}type`;
  const value = fieldValueSql(table, name);
  return `coalesce((${table}folded ->> '${name}') || char(${SORT_KEY_SEPARATOR.charCodeAt(0)}) || ${value}, ${value})`;
}
