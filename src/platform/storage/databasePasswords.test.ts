import { closeDatabase, getDocument, openDatabase, saveDocument } from '../documentDatabase';
import { getPasswordForDatabase } from './databasePasswords';
import { secureStorage } from './secureStorage';

test('a database keeps its password, and shares it with no other', async () => {
  const [first, simultaneous] = await Promise.all([
    getPasswordForDatabase('a b'),
    getPasswordForDatabase('a b'),
  ]);

  expect(simultaneous).toBe(first);
  expect(await getPasswordForDatabase('a b')).toBe(first);
  expect(await getPasswordForDatabase('a_0020b')).not.toBe(first);
  expect(first).toMatch(/^[0-9a-f]{64}$/);
});

/** Opens the database as the app does, and answers what it holds. */
async function readDatabase(name: string) {
  await openDatabase(name, await getPasswordForDatabase(name));
  try {
    return await getDocument(name, 'a');
  } finally {
    await closeDatabase(name);
  }
}

test('a database that came to a new phone without its key begins anew, one whose key is refused stays', async () => {
  await openDatabase('restored', await getPasswordForDatabase('restored'));
  await saveDocument('restored', 'a', { type: 'Text' });
  await closeDatabase('restored');

  jest.spyOn(secureStorage, 'getItem').mockRejectedValueOnce(new Error('The key store is locked'));
  await expect(readDatabase('restored')).rejects.toThrow('The key store is locked');
  expect(await readDatabase('restored')).toEqual({ type: 'Text' });

  jest.spyOn(secureStorage, 'getItem').mockResolvedValueOnce(null);
  expect(await readDatabase('restored')).toBeUndefined();
});
