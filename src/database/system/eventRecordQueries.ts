import type { StoredDocument } from '@/platform/documentDatabase/types';
import { Logger } from '@/services/logging/logger';
import { allOf, equals } from '../conditions';
import { logAndRethrow } from '../logAndRethrow';
import { selectDocuments } from '../queryBuilder';
import type { SystemDatabase } from '../systemDatabase';

const logger = new Logger('EventRecordQueries');

export async function getEventRecord(
  database: SystemDatabase,
  environment: string,
  eventId: string,
): Promise<StoredDocument | undefined> {
  const isRecord = allOf(
    equals('type', 'EventRecord'),
    equals('id', eventId),
    equals('environment', environment),
  );
  const records = await logAndRethrow(
    database.query(selectDocuments(isRecord).build()),
    logger,
    `getEventRecord: Error retrieving eventRecord for ${eventId}`,
  );
  if (records.length > 1) {
    logger.error(`Multiple EventRecords for eventId "${eventId}", returning first match.`);
  }
  return records[0];
}
