/** The title of the section for rows that have nothing to be sorted by. */
const EMPTY = '- -';

function titleFor(value: unknown): string {
  const [first] = typeof value === 'string' ? value : '';
  if (!first) return EMPTY;
  return /\d/.test(first) ? '#' : first.toUpperCase();
}

/** One section for each first letter of a field, in the order of the rows. */
export function formatSectionListData<Row>(rows: readonly Row[], key?: keyof Row) {
  const sections = new Map<string, Row[]>();
  for (const row of rows) {
    const title = titleFor(key && row[key]);
    const section = sections.get(title);
    if (section) section.push(row);
    else sections.set(title, [row]);
  }
  const titles = [...sections.keys()].filter((title) => title !== EMPTY);
  return [...titles, EMPTY].flatMap((title) => {
    const data = sections.get(title);
    return data ? { title, data } : [];
  });
}
