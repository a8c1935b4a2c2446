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
export function createSessionPlaces(eventDatabase: EventDatabase) {
  let places = new Map<string, Place>();
  return {
    remember(sessions: readonly Place[]): void {
      places = new Map(sessions.map((session) => [session.id, session]));
    },
    async hasMoved(id: string): Promise<boolean> {
      const before = places.get(id);
      if (!before) return true;
      const now = await eventDatabase.getDocument<Place>('Session', id);
      return now?.startTime !== before.startTime || now.name !== before.name;
    },
  };
}
