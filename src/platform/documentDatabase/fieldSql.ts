import { SORT_KEY_SEPARATOR } from './textFolding';

// These functions return SQL for a field of a stored document. `table` is the SQL alias of the table with a dot, or
// empty. `parseField` has checked the names of fields: they only contain letters, digits and "_".

/** SQL for the field's value: a string, a number, or 1 or 0 for a boolean. */
export const fieldValueSql = (table: string, name: string): string => `(${table}body ->> '${name}')`;

/** SQL for the field's value as JSON, which distinguishes `true` from 1 and "true". */
export const fieldJsonSql = (table: string, name: string): string => `(${table}body -> '${name}')`;

/**
 * SQL for the field's sort key: its number, or the result of `toSortKey` for its text. Comparisons, joins, sorting and
 * indexes all use this expression, so one index serves every use of a field.
 */
export function fieldSortKeySql(table: string, name: string): string {
  if (name === 'type') return `${table}type`;
  const value = fieldValueSql(table, name);
  return `coalesce((${table}folded ->> '${name}') || char(${SORT_KEY_SEPARATOR.charCodeAt(0)}) || ${value}, ${value})`;
}
