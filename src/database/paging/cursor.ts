/** A place in a sorted list: each sort field with the text of its value in the last row shown. */
export type Cursor = Record<string, string>;

/** The field map names the row's key of a sort field where the two differ, as with aliases. */
export function makeCursor(
  rows: object[],
  sortFields: string[],
  fieldMap?: Record<string, string>,
): string | null {
  if (!sortFields.length) return null;
  const lastRow = (rows.at(-1) ?? {}) as Record<string, unknown>;
  return sortFields
    .map((field) => [field, lastRow[fieldMap?.[field] ?? field] ?? ''].map(encode).join('_'))
    .join('::');
}

export function resolveCursorString(text: string): Cursor {
  const pairs = text.split('::').map((pair) => pair.split('_').map(decode));
  return Object.fromEntries(pairs.filter((pair) => pair.length === 2));
}

/** Only what could be taken for a border: a time stays as it is. */
const encode = (value: unknown): string =>
  String(value).replace(/[%_]|:(?=:|$)/g, (sign) => `%${sign.charCodeAt(0).toString(16)}`);

const decode = (text: string): string => text.replace(/%(25|5f|3a)/g, decodeURIComponent);
