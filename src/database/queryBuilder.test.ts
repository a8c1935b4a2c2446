import type { Expression } from '@/platform/documentDatabase';
import { equals } from './conditions';
import { closeEventDatabase, getEventDatabase, openEventDatabase } from './eventDatabase';
import { exprKeyInArray, queryBuilder } from './queryBuilder';

const EVENT = '5f0c3c36-6d0b-4c55-a1f4-0b6d2a3e9f10';

afterAll(async () => {
  const database = await getEventDatabase('production', EVENT);
  await closeEventDatabase('production', EVENT);
  await database.deleteDatabase();
});

test('strings from outside cannot change a query', async () => {
  const database = await openEventDatabase('production', EVENT);
  const names = ['"] OR type != "', 'a\\', 'b/c'];
  for (const name of [...names, 'other']) await database.saveDocument('Location', name, { name });
  const isNamed = exprKeyInArray('name', names);
  const found = await database.query(queryBuilder.buildQuery().select(['name']).where(isNamed).build());
  expect(found.sort()).toEqual(names.sort());
});

test('values of unexpected types neither break a query nor change it', async () => {
  const database = await openEventDatabase('production', EVENT);
  await database.saveDocument('Category', 'a', { name: 'Art' });
  const find = (filter: Expression) =>
    database.query(queryBuilder.buildQuery().select(['name']).where(filter).build());
  expect(await find(exprKeyInArray('name', JSON.parse('[null, {}, "Art"]')))).toEqual(['Art']);
  expect(await find(equals('name', JSON.parse('["1 OR name != 1"]')))).toEqual([]);
});
