import type { StoredDocument } from '@/platform/documentDatabase/types';
import { Logger } from '@/services/logging/logger';
import { equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { logAndRethrow } from '../logAndRethrow';
import { readOffsetPage } from '../paging/offsetPage';
import { selectDocuments } from '../queryBuilder';

const logger = new Logger('SponsorshipLevelQueries');

export const getSponsorshipLevels = ({
  database,
  limit = 300,
  cursor = 0,
  sortBy = ['rank'],
}: {
  database: EventDatabase;
  limit?: number;
  cursor?: number | string | null;
  sortBy?: string[];
}): Promise<{ data: StoredDocument[]; hasNextPage: boolean }> => {
  const levels = selectDocuments(equals('type', 'SponsorshipLevel'));
  return logAndRethrow(
    readOffsetPage(database, levels.orderBy(sortBy), cursor, limit),
    logger,
    'getSponsorshipLevels: Error retrieving SponsorshipLevel',
  );
};
