import type { EventDatabase } from './eventDatabase';

interface Batch<Found> {
  ids: Set<string>;
  found: Promise<Map<string, Found>>;
}

/**
 * Creates a function that reads a single item by its id. Calls made at the same time, such as those for the rows of a
 * list, are combined into one `readMany`. Results aren't cached.
 */
export function createBatchLoader<Found>(
  readMany: (database: EventDatabase, ids: string[]) => Promise<Map<string, Found>>,
): (database: EventDatabase, id: string) => Promise<Found | undefined> {
  const pending = new Map<string, Batch<Found>>();

  function startBatch(database: EventDatabase): Batch<Found> {
    const ids = new Set<string>();
    const found = Promise.resolve().then(() => {
      pending.delete(database.name);
      return readMany(database, [...ids]);
    });
    pending.set(database.name, { ids, found });
    return { ids, found };
  }

  return async (database, id) => {
    const { ids, found } = pending.get(database.name) ?? startBatch(database);
    ids.add(id);
    return (await found).get(id);
  };
}

/**
 * Creates a function that reads data by a key. Calls made at the same time share one read, for example when many rows
 * need the same translation document. Results aren't cached.
 */
export function createSharedLoader<Found>(
  read: (database: EventDatabase, key: string) => Promise<Found>,
): (database: EventDatabase, key: string) => Promise<Found> {
  const pending = new Map<string, Promise<Found>>();
  return (database, key) => {
    const name = `${database.name}/${key}`;
    const found =
      pending.get(name) ??
      Promise.resolve().then(() => {
        pending.delete(name);
        return read(database, key);
      });
    pending.set(name, found);
    return found;
  };
}
