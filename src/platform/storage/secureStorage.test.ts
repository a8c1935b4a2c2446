import { getPasswordForDatabase } from './secureStorage';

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
