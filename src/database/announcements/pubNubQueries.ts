import type { StoredDocument } from '@/platform/documents/types';
import type { EventDatabase } from '../eventDatabase';

export const getPubNubConfigForEvent = (database: EventDatabase): Promise<StoredDocument[]> =>
  database.getDocuments('PubNub');
