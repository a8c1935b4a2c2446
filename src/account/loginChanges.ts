import { systemDatabase } from '@/database/systemDatabase';

/**
 * Stands in the system database while somebody logs in to an event or out of it. The token and the user's record
 * live in two databases, so no transaction can hold both.
 */
interface LoginChange {
  event: string;
  environment: string;
}

const TYPE = 'LoginChange';

export async function saveLoginChange(eventId: string, environment: string): Promise<void> {
  await systemDatabase.saveEventTaggedDocument(eventId, eventId, TYPE, {}, environment);
}

export const deleteLoginChange = (eventId: string, environment: string): Promise<void> =>
  systemDatabase.deleteEnvironmentDocument(TYPE, eventId, environment);

export const readLoginChanges = (): Promise<LoginChange[]> => systemDatabase.getDocuments(TYPE);
