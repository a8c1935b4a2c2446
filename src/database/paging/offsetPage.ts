import type { QueryBuilder } from '@/platform/documentDatabase';
import type { EventDatabase } from '../eventDatabase';

/** Returns a page of a short list. The cursor is the number of rows before the page. */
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
