import { randomUUID } from '../cryptography/randomUUID';
import { deleteDatabase } from '../documentDatabase';
import { secureStorage } from './secureStorage';

const pending = new Map<string, Promise<string>>();

/** Returns the random password of a local database. It is created at the first call, and never changes. */
export function getPasswordForDatabase(name: string): Promise<string> {
  const running = pending.get(name);
  if (running) return running;
  const password = readOrCreate(name).finally(() => pending.delete(name));
  pending.set(name, password);
  return password;
}

/** For testers: replaces the stored password, so that the database can't be opened any more once it is closed. */
export const replacePasswordForDatabase = (name: string): Promise<void> =>
  secureStorage.setItem(keyFor(name), generateKey());

const generateKey = () => `${randomUUID()}${randomUUID()}`.replaceAll('-', '');

async function readOrCreate(name: string): Promise<string> {
  const key = keyFor(name);
  // Rejects if the key store refuses access. In that case the key exists, so the database must not be deleted.
  const stored = await secureStorage.getItem(key);
  if (stored) return stored;
  // A backup restores databases on a new phone, but not their keys. Without its key, a database can't be read, so it is
  // deleted.
  await deleteDatabase(name);
  const password = generateKey();
  await secureStorage.setItem(key, password);
  return password;
}

// expo-secure-store only accepts letters, digits, "-", "." and "_" in keys.
const keyFor = (name: string) =>
  name.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.charCodeAt(0).toString(16).padStart(4, '0')}`);
