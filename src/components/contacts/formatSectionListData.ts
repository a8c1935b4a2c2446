/** The title of the section for rows without a value to sort by. */
const EMPTY = '- -';
const NUMERIC = '#';

function titleFor(value: unknown): string {
  const [first] = typeof value === 'string' ? value : '';
  if (!first) return EMPTY;
  return /\d/.test(first) ? NUMERIC : first.toUpperCase();
}

function groupBy<Row>(rows: readonly Row[], titleOf: (row: Row) => string): Map<string, Row[]> {
  const groups = new Map<string, Row[]>();
  for (const row of rows) {
    const title = titleOf(row);
    const group = groups.get(title);
    if (group) group.push(row);
    else groups.set(title, [row]);
  }
  return groups;
}

/** Groups rows by the first letter of a field, in their order. Rows without a value come last. */
export function formatSectionListData<Row>(rows: readonly Row[], key?: keyof Row) {
  const sections = groupBy(rows, (row) => titleFor(key && row[key]));
  const titles = [...sections.keys()].filter((title) => title !== EMPTY);
  return [...titles, EMPTY].flatMap((title) => {
    const data = sections.get(title);
    return data ? { title, data } : [];
  });
}

/** Returns the letter of a row if the previous row has a different one. */
function getItemHeader<Row>(previous: Row | undefined, row: Row, key: keyof Row): string | undefined {
  const header = titleFor(row[key]);
  return previous && titleFor(previous[key]) === header ? undefined : header;
}

export const withItemHeaders = <Row extends object>(rows: readonly Row[], key: keyof Row) =>
  rows.map((row, index) => ({ ...row, itemHeader: getItemHeader(rows[index - 1], row, key) }));

const isWholeNumber = (title: string) => /^(0|[1-9]\d*)$/.test(title) && Number(title) <= 2 ** 32 - 2;

/**
 * Groups rows by the value of a field. Numbers come first, and rows without a value last. The letters start again in
 * each group.
 */
export function formatMultiLevelContactListData<Row extends object>(
  rows: readonly Row[],
  groupKey: keyof Row,
  defaultTitle: string,
  headerKey: keyof Row,
) {
  const groups = groupBy(rows, (row) => String(row[groupKey] || defaultTitle));
  const named = [...groups.keys()].filter((title) => title !== defaultTitle);
  const numbers = named.filter(isWholeNumber).sort((one, other) => Number(one) - Number(other));
  return [...numbers, ...named.filter((title) => !isWholeNumber(title)), defaultTitle].flatMap((title) => {
    const group = groups.get(title);
    return group
      ? { title: named.length > 0 ? title : undefined, data: withItemHeaders(group, headerKey) }
      : [];
  });
}
