import { randomUUID } from '../cryptography/randomUUID';
import { deleteDatabase } from '../documentDatabase';
import { secureStorage } from './secureStorage';

const pending = new Map<string, Promise<string>>();

/** The random password of a local database: made at the first call, and the same ever after. */
export function getPasswordForDatabase(name: string): Promise<string> {
  const running = pending.get(name);
  if (running) return running;
  const password = readOrCreate(name).finally(() => pending.delete(name));
  pending.set(name, password);
  return password;
}

/** For testers: the database can't be opened any more once it is closed. */
export const replacePasswordForDatabase = (name: string): Promise<void> =>
  secureStorage.setItem(keyFor(name), generateKey());

const generateKey = () => `${randomUUID()}${randomUUID()}`.replaceAll('-', '');

async function readOrCreate(name: string): Promise<string> {
  const key = keyFor(name);
  // A key store that refuses throws: then the key is there, and the database is left alone.
  const stored = await secureStorage.getItem(key);
  if (stored) return stored;
  // A backup brings databases to a new phone, but not their keys. Without them, nobody can read them again.
  await deleteDatabase(name);
  const password = generateKey();
  await secureStorage.setItem(key, password);
  return password;
}

// The key stores of the phones take letters, digits, "-", "." and "_" only.
const keyFor = (name: string) =>
  name.replace(/[^A-Za-z0-9.-]/g, (character) => `_${character.charCodeAt(0).toString(16).padStart(4, '0')}`);
