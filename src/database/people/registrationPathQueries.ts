import type { StoredDocument } from '@/platform/documents/types';
import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { selectDocuments } from '../queryBuilder';

export async function getRegistrationPath(
  database: EventDatabase,
  registrationPathId?: string | null,
): Promise<StoredDocument | undefined> {
  if (!registrationPathId) return undefined;
  const isPath = allOf(equals('type', 'RegistrationPath'), equals('id', registrationPathId.toLowerCase()));
  const [path] = await database.query(selectDocuments(isPath).build());
  return path;
}
