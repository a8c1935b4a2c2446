import type { Expression } from '@/platform/documentDatabase';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { selectDocuments } from '../queryBuilder';

/** The exhibitors that sponsor a session. */
interface Sponsorship {
  sessionId: string;
  exhibitorIds: string[];
}

export async function getSponsorships(database: EventDatabase, filter?: Expression): Promise<Sponsorship[]> {
  const query = selectDocuments(allOf(equals('type', 'SponsoredSession'), filter)).build();
  const documents = await database.query<Sponsorship>(query);
  return documents.filter(({ exhibitorIds }) => Array.isArray(exhibitorIds));
}
