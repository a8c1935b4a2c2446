import type { StoredDocument } from '@/platform/documents/types';
import { allOf, compare, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { getNullablePaginatedFilterQuery } from '../paging/pagination';

/** Plans without a value in the first sort field come last. Unsorted, those without a name are left out. */
export async function getFloorPlans({
  database,
  limit,
  isVisible,
  sortBy = [],
}: {
  database: EventDatabase;
  limit: number;
  isVisible?: boolean;
  sortBy?: string[];
}): Promise<StoredDocument[]> {
  const { data } = await getNullablePaginatedFilterQuery({
    sortFields: [...sortBy, 'name'],
    queryFunction: (query) => database.query(query),
    baseExpression: allOf(
      equals('type', 'InteractiveFloorPlan'),
      isVisible !== undefined && equals('isVisible', isVisible),
      !sortBy.length && compare('name', '!=', null),
      !sortBy.length && compare('name', '!=', ''),
    ),
    limit,
    selectFields: '*',
  });
  return data;
}
