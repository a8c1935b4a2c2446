import { overrideSessionTranslation } from '@/database/content/translatedContent';
import type { EventDatabase } from '@/database/eventDatabase';

interface Place {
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
  let places = new Map<string, Place>();
  return {
    remember(sessions: readonly Place[]): void {
      places = new Map(sessions.map((session) => [session.id, session]));
    },
    async hasMoved(id: string): Promise<boolean> {
      const before = places.get(id);
      const stored = before && (await eventDatabase.getDocument<Place>('Session', id));
      if (!stored) return true;
      // The list has the names in the attendee's language.
      const [now] = await overrideSessionTranslation([stored], { eventDatabase }, locale);
      return now?.startTime !== before.startTime || now.name !== before.name;
    },
  };
}
