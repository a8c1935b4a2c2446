/** A place in a sorted list: each sort field with its value in the last row, as the document holds it. */
export type Cursor = Record<string, unknown>;

/**
 * The rows are those of the database: the next page is compared with what is stored, not with what is shown. The
 * field map names the row's key of a sort field where the two differ, as with aliases.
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

/** Stands before the JSON of what is no text. */
const JSON_PREFIX = '=';

const encode = (value: unknown): string =>
  typeof value === 'string'
    ? escapeSeparators(value).replace(/^=/, '%3d')
    : JSON_PREFIX + escapeSeparators(JSON.stringify(value ?? null));

const decode = (text: string): unknown =>
  text.startsWith(JSON_PREFIX) ? JSON.parse(unescapeSeparators(text.slice(1))) : unescapeSeparators(text);

/** Only what could be taken for a border: a time stays as it is. */
const escapeSeparators = (text: string): string =>
  text.replace(/[%_]|:(?=:|$)/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`);

const unescapeSeparators = (text: string): string => text.replace(/%(25|5f|3a|3d)/g, decodeURIComponent);
