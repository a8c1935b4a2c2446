import { overrideSessionTranslation } from '@/database/content/translatedContent';
import type { EventDatabase } from '@/database/eventDatabase';

interface ListedSession {
  id: string;
  /** The list is sorted by `startTime` and `name`. */
  startTime: string | null;
  name: string | null;
}

/**
 * Finds out whether the list has to be read again after a session has changed: only if the session is new or deleted,
 * or may have another position in the list. The rows show all other changes by themselves, and organisers may make
 * hundreds of them at once.
 */
export function createSessionListTracker(eventDatabase: EventDatabase, locale?: string) {
  let listed = new Map<string, ListedSession>();
  return {
    remember(sessions: readonly ListedSession[]): void {
      listed = new Map(sessions.map((session) => [session.id, session]));
    },
    async hasMoved(id: string): Promise<boolean> {
      const before = listed.get(id);
      const stored = before && (await eventDatabase.getDocument<ListedSession>('Session', id));
      if (!stored) return true;
      // The list contains translated names, so the stored name is translated before they are compared.
      const [now] = await overrideSessionTranslation([stored], { eventDatabase }, locale);
      return now?.startTime !== before.startTime || now.name !== before.name;
    },
  };
}
