import type { StoredDocument } from '@/platform/documentDatabase/types';
import { Logger } from '@/services/logging/logger';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { logAndRethrow } from '../logAndRethrow';
import { queryBuilder, quoted, selectDocuments } from '../queryBuilder';

const { expression } = queryBuilder;

const logger = new Logger('CategoryQueries');

/** Returns the session categories whose name contains the search term, sorted by name. */
export const querySessionCategories = (
  database: EventDatabase,
  searchTerm?: string | null,
): Promise<StoredDocument[]> => {
  const filter = allOf(
    equals('type', 'Category'),
    searchTerm && expression(`name LIKE ${quoted(`%${searchTerm}%`)}`),
  );
  return logAndRethrow(
    database.query(selectDocuments(filter).orderBy('name').build()),
    logger,
    `querySessionCategories: Error retrieving categories searchTerm ${searchTerm}`,
  );
};
