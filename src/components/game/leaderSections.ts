export interface Leader {
  id: string;
  listItemText: string;
  firstName?: string;
  lastName?: string;
  company?: string;
  profileImage?: string;
  /** Counts from 1. */
  rank: number;
  points: number;
}

export interface LeaderSection {
  key: 'leaders' | 'expand';
  data: readonly Leader[];
}

/** Up to this index, all rows above the attendee are visible anyway. */
const LAST_UNFOLDED_POSITION = 3;

/**
 * Collapses the rows between the leader and the one just above the given attendee. With a search term, returns the
 * matching rows.
 */
export function getSections(
  rows: readonly Leader[],
  searchTerm: string,
  foldAboveId?: string | null,
): LeaderSection[] {
  if (searchTerm) {
    const term = searchTerm.toLocaleLowerCase();
    const matches = (text = '') => text.toLocaleLowerCase().includes(term);
    return [
      { key: 'leaders', data: rows.filter((row) => matches(row.listItemText) || matches(row.company)) },
    ];
  }
  const position = rows.findIndex(({ id }) => id === foldAboveId);
  if (position <= LAST_UNFOLDED_POSITION) return [{ key: 'leaders', data: rows }];
  return [
    { key: 'leaders', data: rows.slice(0, 1) },
    { key: 'expand', data: rows.slice(position - 1) },
  ];
}
