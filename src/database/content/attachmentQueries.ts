import type { StoredDocument } from '@/platform/documents/types';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { selectDocuments } from '../queryBuilder';

/** The files of a session, speaker or exhibitor. */
export const getAttachmentsByEntityId = (
  database: EventDatabase,
  entityId: string,
): Promise<StoredDocument[]> =>
  database.query(
    selectDocuments(allOf(equals('type', 'Attachment'), equals('entityId', entityId)))
      .orderBy('fileName')
      .build(),
  );
