import { systemDatabase } from '@/database/systemDatabase';

/**
 * Marks a login or logout in progress. If a marker is left when the app starts, the change was interrupted. The token
 * and the user's record are in two databases, which no transaction can cover.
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
