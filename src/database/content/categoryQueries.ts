import type { StoredDocument } from '@/platform/documents/types';
import { Logger } from '@/services/logging/logger';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { queryBuilder, quoted, selectDocuments } from '../queryBuilder';
import { logFailure } from '../queryFailures';

const { expression } = queryBuilder;

const logger = new Logger('CategoryQueries');

/** The categories whose name contains the term, by name. */
export const querySessionCategories = (
  database: EventDatabase,
  searchTerm?: string | null,
): Promise<StoredDocument[]> => {
  const filter = allOf(
    equals('type', 'Category'),
    searchTerm && expression(`name LIKE ${quoted(`%${searchTerm}%`)}`),
  );
  return logFailure(
    database.query(selectDocuments(filter).orderBy('name').build()),
    logger,
    `querySessionCategories: Error retrieving categories searchTerm ${searchTerm}`,
  );
};
