import type { QueryBuilder } from '@/platform/documentDatabase';
import type { EventDatabase } from '../eventDatabase';

/** A page of a list that is short enough to count its rows: the cursor is the number of those before. */
export async function readOffsetPage<Row>(
  database: EventDatabase,
  query: QueryBuilder,
  cursor: number | string | null,
  limit: number,
): Promise<{ data: Row[]; hasNextPage: boolean }> {
  const page = query.limit(limit + 1).offset(Number(cursor) || 0);
  const rows = await database.query<Row>(page.build());
  return { data: rows.slice(0, limit), hasNextPage: rows.length > limit };
}
