/** A position in a sorted list: the values of all sort fields in the last row, as the document stores them. */
export type Cursor = Record<string, unknown>;

/**
 * Returns the cursor for the page after these rows. Pass the rows as the database returned them, without
 * translations: the next query compares the cursor with stored values. `fieldMap` maps sort fields to the keys of a
 * row where the two differ, as with aliases.
 */
export function makeCursor(
  rows: object[],
  sortFields: string[],
  fieldMap?: Record<string, string>,
): string | null {
  if (!sortFields.length) return null;
  const lastRow = (rows.at(-1) ?? {}) as Record<string, unknown>;
  return sortFields
    .map((field) => `${escapeSeparators(field)}_${encode(lastRow[fieldMap?.[field] ?? field])}`)
    .join('::');
}

export function resolveCursorString(text: string): Cursor {
  const pairs = text.split('::').map((pair) => pair.split('_'));
  return Object.fromEntries(
    pairs.flatMap(([field = '', value]) =>
      value === undefined ? [] : [[unescapeSeparators(field), decode(value)]],
    ),
  );
}

/** Marks values that aren't strings. They are encoded as JSON. */
const JSON_PREFIX = '=';

const encode = (value: unknown): string =>
  typeof value === 'string'
    ? escapeSeparators(value).replace(/^=/, '%3d')
    : JSON_PREFIX + escapeSeparators(JSON.stringify(value ?? null));

const decode = (text: string): unknown =>
  text.startsWith(JSON_PREFIX) ? JSON.parse(unescapeSeparators(text.slice(1))) : unescapeSeparators(text);

/** Escapes only what could be taken for a separator. The single colons in a time stay as they are. */
const escapeSeparators = (text: string): string =>
  text.replace(/[%_]|:(?=:|$)/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`);

const unescapeSeparators = (text: string): string => text.replace(/%(25|5f|3a|3d)/g, decodeURIComponent);
