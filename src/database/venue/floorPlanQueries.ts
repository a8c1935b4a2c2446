import type { StoredDocument } from '@/platform/documentDatabase/types';
import { allOf, compare, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { getNullablePaginatedFilterQuery } from '../paging/pagination';

interface MarkerDocument {
  id: string;
  /** The marked location. Its id is that of a room for "SESSION", and that of an exhibitor for "EXHIBITOR". */
  location?: { id?: string | null; name?: string | null; type: 'SESSION' | 'EXHIBITOR' | 'OTHER' } | null;
  description?: string | null;
  coordinates?: { x?: number; y?: number };
}

export type PlacedMarker = MarkerDocument & { location: NonNullable<MarkerDocument['location']> };

export interface FloorPlanDocument extends StoredDocument {
  id: string;
  image?: { url?: string; urlOptimized?: string; name?: string } | null;
  markers?: MarkerDocument[] | null;
}

/**
 * Returns floor plans. Those without a value in the first sort field come last. Without `sortBy`, plans without a
 * name are left out.
 */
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
}): Promise<FloorPlanDocument[]> {
  const { data } = await getNullablePaginatedFilterQuery({
    sortFields: [...sortBy, 'name'],
    queryFunction: (query) => database.query<FloorPlanDocument>(query),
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
