import type { EventDatabase } from './eventDatabase';

interface Batch<Found> {
  ids: Set<string>;
  found: Promise<Map<string, Found>>;
}

/**
 * Makes a read of one id out of a read of many. Calls that come together, as those for the rows of a list or
 * for the changes of a report do, are answered by one read. Nothing is kept afterwards.
 */
export function createBatchLoader<Found>(
  readMany: (database: EventDatabase, ids: string[]) => Promise<Map<string, Found>>,
): (database: EventDatabase, id: string) => Promise<Found | undefined> {
  const gathering = new Map<string, Batch<Found>>();

  function startBatch(database: EventDatabase): Batch<Found> {
    const ids = new Set<string>();
    const found = Promise.resolve().then(() => {
      gathering.delete(database.name);
      return readMany(database, [...ids]);
    });
    gathering.set(database.name, { ids, found });
    return { ids, found };
  }

  return async (database, id) => {
    const { ids, found } = gathering.get(database.name) ?? startBatch(database);
    ids.add(id);
    return (await found).get(id);
  };
}

/** For what many rows need alike, such as a translation document: calls that come together share one read. */
export function createSharedLoader<Found>(
  read: (database: EventDatabase, key: string) => Promise<Found>,
): (database: EventDatabase, key: string) => Promise<Found> {
  const gathering = new Map<string, Promise<Found>>();
  return (database, key) => {
    const name = `${database.name}/${key}`;
    const found =
      gathering.get(name) ??
      Promise.resolve().then(() => {
        gathering.delete(name);
        return read(database, key);
      });
    gathering.set(name, found);
    return found;
  };
}
