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
  return sortFields.map((field) => toPair(field, lastRow[fieldMap?.[field] ?? field])).join('::');
}

/** Values may hold "::" themselves: what follows it is a new pair only when it has an "_". */
export function resolveCursorString(text: string): Cursor {
  const cursor: Cursor = {};
  let field: string | undefined;
  for (const part of text.split('::')) {
    const border = part.indexOf('_');
    if (border >= 0) {
      field = part.slice(0, border);
      cursor[field] = part.slice(border + 1);
    } else if (field !== undefined) {
      cursor[field] += `::${part}`;
    }
  }
  return cursor;
}

function toPair(field: string, value: unknown): string {
  const pair = `${toPart(field)}_${toPart(value ?? '')}`;
  return pair.endsWith(':') ? `${pair}x` : pair;
}

const toPart = (value: unknown): string => String(value).replaceAll('_', 'x');
