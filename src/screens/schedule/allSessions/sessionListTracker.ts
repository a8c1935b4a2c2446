import { overrideSessionTranslation } from '@/database/content/translatedContent';
import type { EventDatabase } from '@/database/eventDatabase';

interface ListedSession {
  id: string;
  /** By these the list is sorted. */
  startTime: string | null;
  name: string | null;
}

/**
 * Says of a changed session whether its list has to be read anew, since it is new there, gone or elsewhere. The rows
 * follow all other changes by themselves, of which planners may make hundreds at once.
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
      // The list has the names in the attendee's language.
      const [now] = await overrideSessionTranslation([stored], { eventDatabase }, locale);
      return now?.startTime !== before.startTime || now.name !== before.name;
    },
  };
}
