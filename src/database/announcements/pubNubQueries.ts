import type { StoredDocument } from '@/platform/documentDatabase/types';
import type { EventDatabase } from '../eventDatabase';

export const getPubNubConfigForEvent = (database: EventDatabase): Promise<StoredDocument[]> =>
  database.getDocuments('PubNub');
