import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { type Cursor, getNullablePaginatedFilterQuery } from '../paging/pagination';
import { exprKeyInArray } from '../queryBuilder';

export interface LocationRow {
  id: string;
  name?: string | null;
  code?: string | null;
  hasSessions?: boolean | null;
}

export const getLocations = ({
  database,
  limit = 300,
  cursor,
  sortBy = ['name', 'id'],
  locationIds = [],
  hasSessions,
}: {
  database: EventDatabase;
  limit?: number;
  cursor?: Cursor | null;
  sortBy?: string[];
  locationIds?: string[];
  hasSessions?: boolean | null;
}): Promise<{ data: LocationRow[]; hasNextPage: boolean }> =>
  getNullablePaginatedFilterQuery({
    cursor,
    sortFields: sortBy,
    queryFunction: (query) => database.query<LocationRow>(query),
    baseExpression: allOf(
      equals('type', 'Location'),
      typeof hasSessions === 'boolean' && equals('hasSessions', hasSessions),
      locationIds.length && exprKeyInArray('id', locationIds),
    ),
    limit,
    selectFields: ['name', 'id', 'code', 'hasSessions'],
  });
