import { allOf, equals } from '../conditions';
import type { EventDatabase } from '../eventDatabase';
import { selectDocuments } from '../queryBuilder';

export interface RegistrationPath {
  id?: string;
  name?: string;
  allowRegistrationModification?: boolean | null;
}

export async function getRegistrationPath(
  database: EventDatabase,
  registrationPathId?: string | null,
): Promise<RegistrationPath | undefined> {
  if (!registrationPathId) return undefined;
  const isPath = allOf(equals('type', 'RegistrationPath'), equals('id', registrationPathId.toLowerCase()));
  const [path] = await database.query<RegistrationPath>(selectDocuments(isPath).build());
  return path;
}
