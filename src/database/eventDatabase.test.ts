/*
 * Tests how event databases are opened, shared, closed and named, and how their documents are
 * saved and merged. The document tests work on one event database, which stays open between them
 * and is deleted at the end. The tests of ids and names need no open database, since they only
 * take strings apart.
 */
import {
  closeEventDatabase,
  EventDatabase,
  getEventContext,
  getEventDatabase,
  getInfoFromDatabaseName,
  openEventDatabase,
} from './eventDatabase';

const EVENT = '5f0c3c36-6d0b-4c55-a1f4-0b6d2a3e9f10';

afterAll(async () => {
  // Comes before the close: afterwards the event is no longer in the map of open databases, and
  // asking for it would open it again.
  const database = await getEventDatabase('production', EVENT);
  await closeEventDatabase('production', EVENT);
  await database.deleteDatabase();
});

test('an update keeps stored fields that it does not contain, and a save replaces the document', async () => {
  const database = await openEventDatabase('production', EVENT);
  await database.updateDocument('UserData', EVENT, { name: 'Ann', filters: { day: 1 } });
  // Data is spread over the stored document, so filters becomes {} and loses day, while name is
  // kept.
  const updated = await database.updateDocument('UserData', EVENT, { filters: {} });
  expect(updated).toEqual({
    type: 'UserData',
    event: EVENT,
    environment: 'production',
    name: 'Ann',
    filters: {},
  });
  expect(await database.getDocument('UserData')).toEqual(updated);

  await database.saveDocument('UserData', EVENT, { name: 'Bo' });
  // A save starts from the tags type, event and environment alone, so the filters stored before
  // are gone.
  expect(await database.getDocuments('UserData')).toEqual([
    { type: 'UserData', event: EVENT, environment: 'production', name: 'Bo' },
  ]);
  await database.deleteDocument('UserData');
  expect(await database.getDocument('UserData')).toBeUndefined();
});

test('simultaneous updates of a document are all stored', async () => {
  const database = await openEventDatabase('production', EVENT);
  const changes = [{ name: 'Ann' }, { locale: 'de-DE' }, { filters: {} }];
  // All three updates are under way at once, so each merge has to see the result of the one before
  // it.
  await Promise.all(changes.map((change) => database.updateDocument('Settings', EVENT, change)));
  expect(await database.getDocument('Settings')).toMatchObject(Object.assign({}, ...changes));
});

test('an open event has one shared database handle', async () => {
  const { eventDatabase } = await getEventContext('production', EVENT);
  expect(await openEventDatabase('production', EVENT)).toBe(eventDatabase);
});

// keyFor checks both parts before a database is touched and puts the name of the calling function
// into the message.
test('opening or closing a database requires an environment and an event id', async () => {
  await expect(openEventDatabase('', EVENT)).rejects.toThrow(
    'Environment is required when calling openEventDatabase.',
  );
  await expect(closeEventDatabase('production', '')).rejects.toThrow(
    'Event id is required when calling closeEventDatabase.',
  );
});

test('closing an event that is not open does nothing', async () => {
  // closeEventDatabase finds no handle under this key, logs a warning and returns.
  await expect(closeEventDatabase('production', 'never opened')).resolves.toBeUndefined();
});

// Only the environment's own prefix is accepted, and the last "::" after it separates type from
// id.
test.each([
  ['production::tarnel-data-service::A::B::C', { type: 'A::B', id: 'C' }],
  ['production-eu::tarnel-data-service::A::B', null],
  ['production::tarnel-data-service::A', null],
])('type and id are read from the document id %s', (documentId, parts) => {
  expect(new EventDatabase('production', EVENT).getTypeAndIdFromDocId(documentId)).toEqual(parts);
});

test.each([
  [`tarnelEventDB-production-eu-${EVENT}`, { environment: 'production-eu', eventId: EVENT }],
  ['tarnelEventDB-a-b-c', { environment: '', eventId: 'tarnelEventDB-a-b-c' }],
  ['tarnelEventDB-a', null],
  ['zizaziVizeri-a-b-c-d-e-f', null],
])('environment and event id are read from the database name %s', (name, info) => {
  expect(getInfoFromDatabaseName(name)).toEqual(info);
});
