import { closeDatabase, getDocument, openDatabase, saveDocument } from '../documentDatabase';
import { getPasswordForDatabase } from './databasePasswords';
import { secureStorage } from './secureStorage';

test('each database has a password of its own that stays the same', async () => {
  const [first, simultaneous] = await Promise.all([
    getPasswordForDatabase('a b'),
    getPasswordForDatabase('a b'),
  ]);

  expect(simultaneous).toBe(first);
  expect(await getPasswordForDatabase('a b')).toBe(first);
  expect(await getPasswordForDatabase('a_0020b')).not.toBe(first);
  expect(first).toMatch(/^[0-9a-f]{64}$/);
});

/** Opens a database as the app does, and returns its document "a". */
async function readDatabase(name: string) {
  await openDatabase(name, await getPasswordForDatabase(name));
  try {
    return await getDocument(name, 'a');
  } finally {
    await closeDatabase(name);
  }
}

test('a database without a stored key is deleted, but stays if the key store refuses access', async () => {
  await openDatabase('restored', await getPasswordForDatabase('restored'));
  await saveDocument('restored', 'a', { type: 'Text' });
  await closeDatabase('restored');

  jest.spyOn(secureStorage, 'getItem').mockRejectedValueOnce(new Error('The key store is locked'));
  await expect(readDatabase('restored')).rejects.toThrow('The key store is locked');
  expect(await readDatabase('restored')).toEqual({ type: 'Text' });

  jest.spyOn(secureStorage, 'getItem').mockResolvedValueOnce(null);
  expect(await readDatabase('restored')).toBeUndefined();
});
