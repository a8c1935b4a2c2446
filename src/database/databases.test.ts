/*
 * Tests the event and system databases together with the helpers around them: query building,
 * names and ids, camelCase insertion and the choice of language. The database tests share one
 * event database, which is deleted at the end, so each uses document types of its own to stay
 * clear of the others' data. The remaining tests call functions on plain values and store nothing.
 */
import type { Expression } from '@/platform/documentDatabase';
import { equals } from './conditions';
import { checkForTranslation } from './content/eventLocales';
import { EventDatabase, getEventContext, getInfoFromDatabaseName } from './eventDatabase';
import { insertIntoCamelCase } from './exhibitors/camelCase';
import { exprKeyInArray, queryBuilder } from './queryBuilder';
import { closeEventDatabase, getEventDatabase, openEventDatabase, systemDatabase } from './systemDatabase';

/**
 * Has the five groups of a UUID, which getInfoFromDatabaseName counts on when it splits a database
 * name.
 */
const EVENT = '5f0c3c36-6d0b-4c55-a1f4-0b6d2a3e9f10';

afterAll(async () => {
  // The handle is fetched before closing because deleteDatabase is called on it afterwards.
  const database = await getEventDatabase('production', EVENT);
  await closeEventDatabase('production', EVENT);
  await database.deleteDatabase();
});

test('an update keeps what it does not name, a save replaces it', async () => {
  const database = await openEventDatabase('production', EVENT);
  await database.updateDocument('UserData', EVENT, { name: 'Ann', filters: { day: 1 } });
  // Merging covers top-level fields only: the empty filters replace { day: 1 } as a whole, while
  // name, which this update leaves out, stays.
  const updated = await database.updateDocument('UserData', EVENT, { filters: {} });
  expect(updated).toEqual({
    type: 'UserData',
    event: EVENT,
    environment: 'production',
    name: 'Ann',
    filters: {},
  });
  // Without an id, getDocument uses the event's id, under which the document was stored.
  expect(await database.getDocument('UserData')).toEqual(updated);

  await database.saveDocument('UserData', EVENT, { name: 'Bo' });
  // Listing by type also shows that the save replaced the document instead of adding a second one.
  expect(await database.getDocuments('UserData')).toEqual([
    { type: 'UserData', event: EVENT, environment: 'production', name: 'Bo' },
  ]);
  await database.deleteDocument('UserData');
  expect(await database.getDocument('UserData')).toBeUndefined();
});

test('updates that come at the same time all count', async () => {
  const database = await openEventDatabase('production', EVENT);
  const changes = [{ name: 'Ann' }, { locale: 'de-DE' }, { filters: {} }];
  // The updates start without waiting for each other. If two of them merged into the same stored
  // state, the later write would drop the other's field.
  await Promise.all(changes.map((change) => database.updateDocument('Settings', EVENT, change)));
  expect(await database.getDocument('Settings')).toMatchObject(Object.assign({}, ...changes));
});

test('one handle serves an open event; without environment or id there is none', async () => {
  const { eventDatabase } = await getEventContext('production', EVENT);
  // toBe compares identity, so a second instance for the same event would fail here.
  expect(await openEventDatabase('production', EVENT)).toBe(eventDatabase);
  await expect(openEventDatabase('', EVENT)).rejects.toThrow(
    'Environment is required when calling openEventDatabase.',
  );
  await expect(closeEventDatabase('production', '')).rejects.toThrow(
    'Event id is required when calling closeEventDatabase.',
  );
  await expect(closeEventDatabase('production', 'never opened')).resolves.toBeUndefined();
});

// For the first id, the text after the prefix is A::B::C. Its last "::" is at index 4, which gives
// type A::B and id C. The second id has another environment's prefix, and the third has no "::"
// left after the prefix.
test.each([
  ['production::tarnel-data-service::A::B::C', { type: 'A::B', id: 'C' }],
  ['production-eu::tarnel-data-service::A::B', null],
  ['production::tarnel-data-service::A', null],
])('document id %s', (documentId, parts) => {
  expect(new EventDatabase('production', EVENT).getTypeAndIdFromDocId(documentId)).toEqual(parts);
});

// The last five groups form the event id, and those between them and the prefix the environment. A
// name with four groups in all is taken whole as the event id, which leaves the environment empty.
test.each([
  [`tarnelEventDB-production-eu-${EVENT}`, { environment: 'production-eu', eventId: EVENT }],
  ['tarnelEventDB-a-b-c', { environment: '', eventId: 'tarnelEventDB-a-b-c' }],
  ['tarnelEventDB-a', null],
  ['zizaziVizeri-a-b-c-d-e-f', null],
])('database name %s', (name, info) => {
  expect(getInfoFromDatabaseName(name)).toEqual(info);
});

test('the system database keeps documents of the app, of environments and of events apart', async () => {
  await systemDatabase.open();
  await systemDatabase.saveAppDocument('Environment', '', { environment: 'production' });
  await systemDatabase.saveEnvironmentDocument(
    'DemoEvents',
    'DEMO_EVENT',
    { eventId: 'a', b: 1 },
    true,
    'eu',
  );
  // This save leaves out b, yet b is expected below: with true as the fourth argument, stored
  // fields are kept.
  await systemDatabase.saveEnvironmentDocument('DemoEvents', 'DEMO_EVENT', { eventId: 'c' }, true, 'eu');
  await systemDatabase.updateEventTaggedDocument('1', '1', 'EventRecord', { status: 'new' }, 'production');
  // Same type and ids as the update before, but another environment, so a second document must
  // result instead of a merged one.
  await systemDatabase.updateEventTaggedDocument('1', '1', 'EventRecord', { title: 'Fair' }, 'eu');

  expect(systemDatabase.getAppDocId('Environment', '')).toBe('tarnel-app::Environment::');
  expect(await systemDatabase.getAppDocument('Environment', '')).toEqual({
    type: 'Environment',
    environment: 'production',
  });
  expect(await systemDatabase.getEnvironmentDocument('DemoEvents', 'DEMO_EVENT', 'eu')).toEqual({
    type: 'DemoEvents',
    eventId: 'c',
    b: 1,
  });
  expect(await systemDatabase.getDocuments('EventRecord')).toEqual([
    { type: 'EventRecord', event: '1', environment: 'production', status: 'new' },
    { type: 'EventRecord', event: '1', environment: 'eu', title: 'Fair' },
  ]);
});

test('values from outside stay values', async () => {
  const database = await openEventDatabase('production', EVENT);
  const names = ['"] OR type != "', 'a\\', 'b/c'];
  // 'other' is the control: if the quote in the first name ended the string early, the rest would
  // act as a condition and match it too.
  for (const name of [...names, 'other']) await database.saveDocument('Location', name, { name });
  const isNamed = exprKeyInArray('name', names);
  const found = await database.query(queryBuilder.buildQuery().select(['name']).where(isNamed).build());
  // Selecting a single field yields bare values, not objects. Both sides are sorted because the
  // query sets no order.
  expect(found.sort()).toEqual(names.sort());
});

test("a document's value of another type neither breaks a query nor changes it", async () => {
  const database = await openEventDatabase('production', EVENT);
  await database.saveDocument('Category', 'a', { name: 'Art' });
  const find = (filter: Expression) =>
    database.query(queryBuilder.buildQuery().select(['name']).where(filter).build());
  // JSON.parse returns any, which lets values of the wrong type past the compiler, as stored
  // documents can.
  expect(await find(exprKeyInArray('name', JSON.parse('[null, {}, "Art"]')))).toEqual(['Art']);
  // Put into the query as bare text, this value would be a condition that 'Art' fulfils. As a
  // value it matches nothing.
  expect(await find(equals('name', JSON.parse('["1 OR name != 1"]')))).toEqual([]);
});

// sessionName has one capital letter. Position 5 lies beyond it and appends the word, -5 lies
// before it and puts the word first, and undefined falls back to 1.
test.each([
  [undefined, 'sessionFirstName'],
  [-1, 'sessionNameFirst'],
  [5, 'sessionNameFirst'],
  [0, 'firstSessionName'],
  [-5, 'firstSessionName'],
])('a word at position %p of a name', (position, name) => {
  expect(insertIntoCamelCase('sessionName', 'first', position)).toBe(name);
});

test('texts are looked up only for a language that is not the default of several', () => {
  const english = { cultureCode: 'en-US', isDefault: true };
  const german = { cultureCode: 'de-DE', isDefault: false };
  // True means that no texts are looked up. A single locale is enough for that, even if its code
  // differs from the requested one.
  expect(checkForTranslation('de-DE', [english])).toBe(true);
  expect(checkForTranslation('en-US', [english, german])).toBe(true);
  expect(checkForTranslation('de-DE', [english, german])).toBe(false);
});
