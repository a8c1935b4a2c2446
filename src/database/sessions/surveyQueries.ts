import type { StoredDocument } from '@/platform/documents/types';
import type { EventDatabase } from '../eventDatabase';

export async function getSurvey(database: EventDatabase): Promise<StoredDocument | null> {
  const [survey = null] = await database.getDocuments('Survey');
  return survey;
}
