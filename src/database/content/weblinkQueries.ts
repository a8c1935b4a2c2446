import type { StoredDocument } from '@/platform/documents/types';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { selectDocuments } from '../queryBuilder';

export const getWeblinksByEntityId = (database: EventDatabase, entityId: string): Promise<StoredDocument[]> =>
  database.query(
    selectDocuments(allOf(equals('type', 'Weblink'), equals('entityId', entityId)))
      .orderBy('name')
      .build(),
  );
