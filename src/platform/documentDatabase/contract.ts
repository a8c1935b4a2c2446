/*
 * Runs a document engine through its public operations and throws at the first result that differs
 * from the expected one. Every check begins with `openEmpty`, which clears one shared database and
 * returns helpers bound to it, so the checks must run one after another, not in parallel. Results
 * are compared as JSON text by `expectSame`, which makes the order of rows and of record keys part
 * of the contract. The check of listeners waits with `settle` before it compares what they
 * received.
 */
import type { DocumentEngine } from './engine';
import { buildQuery, type Expression, expression, fullTextSearch, JOIN_TYPE } from './query';
import type { StoredDocument } from './types';

/**
 * Checks that the document database has to pass on every platform. They throw errors and need no test runner, so a page
 * in a browser can run them, too.
 */
export const documentContract: Record<string, (documents: DocumentEngine) => Promise<void>> = {
  async 'documents can be saved, replaced and deleted, and remain after the database is closed'(documents) {
    const { save, read } = await openEmpty(documents);
    const list = { type: 'List', items: [1, { deep: null }], text: 'a', flag: false };
    await save('list', { ...list, gone: 1 });
    // Saving has to replace the document, not merge into it: `gone` must be missing when the
    // document is read below.
    await save('list', list);
    await save('other', { type: 'Other' });
    await documents.deleteDocument(NAME, 'other');
    // Deleting an unknown id must not fail.
    await documents.deleteDocument(NAME, 'never there');

    await documents.closeDatabase(NAME);
    expectSame(await failureOf(read('list')), 'DatabaseNotOpenError');
    await documents.openDatabase(NAME, PASSWORD);
    expectSame([await read('list'), await read('other')], [list, undefined]);
  },

  async 'queries return whole documents, records of the selected fields, or the values of a single field'(
    documents,
  ) {
    const { save, query } = await openEmpty(documents);
    await save('a', { type: 'Session', id: 'a', name: 'Opening', room: 'r1', speakers: ['x'], code: null });
    await save('b', { type: 'Session', id: 'b', name: 'Closing', room: 'r9' });
    await save('r1', { type: 'Room', id: 'r1', name: 'Hall' });
    // Session b names the room r9, which doesn't exist. The outer join keeps it with its id alone,
    // and the inner join drops it. The extra parentheses and the line break in the condition have
    // to be accepted by the parser.
    const withRoom = (type?: 'LEFT_OUTER') =>
      buildQuery()
        .select(['session.id', 'session.speakers', 'session.code', 'room.name AS roomName'])
        .from('session')
        .join('room', expression('(session.room == room.id) AND\n ((room.type == "Room"))'), type)
        .where(expression('session.type == "Session"'))
        .orderBy('session.id');

    expectSame(await query(withRoom(JOIN_TYPE.LEFT_OUTER)), [
      { id: 'a', speakers: ['x'], code: null, roomName: 'Hall' },
      { id: 'b' },
    ]);
    expectSame(await query(withRoom()), [{ id: 'a', speakers: ['x'], code: null, roomName: 'Hall' }]);
    const rooms = buildQuery().where(expression('type == "Room"'));
    expectSame(await query(rooms), [{ type: 'Room', id: 'r1', name: 'Hall' }]);
    // A single field gives one value per document, so the stored null of a and the missing codes
    // of b and r1 all appear as null.
    expectSame(await query(buildQuery().select(['code']).orderBy('id')), [null, null, null]);
    expectSame(await query(buildQuery().selectDistinct(['type']).orderBy('type', 'DESC')), [
      'Session',
      'Room',
    ]);
    // This query has no `orderBy`, so the groups themselves have to come in ascending order.
    expectSame(await documents.queryDatabase(NAME, { select: 'type', groupBy: ['type'] }), [
      'Room',
      'Session',
    ]);
  },

  async 'expressions filter by every operator'(documents) {
    const { save, idsWhere } = await openEmpty(documents);
    await save('1', {
      id: '1',
      name: 'Zebra',
      rank: 2,
      open: true,
      tags: ['a', 'b'],
      start: '2026-05-01T09:30:00.000Z',
    });
    await save('2', {
      id: '2',
      name: 'élan',
      rank: 10,
      open: false,
      tags: [],
      start: '2026-05-01T19:00:00.000Z',
    });
    // The null rank must be found together with the missing one of document 4. The tags are a text
    // here, which CONTAINS must not treat as a list.
    await save('3', { id: '3', name: '', rank: null, tags: 'a', start: '2026-05-02T10:00:00.000Z' });
    await save('4', { id: '4', name: 'Elan 50% off' });

    // Each value holds the ids of the matches, joined in the order of the rows: "234" means
    // documents 2, 3 and 4. `open != true` finds these because a missing field differs from every
    // value. In LIKE, only the outer "%" are wildcards, so "%_%" looks for an underscore and finds
    // nothing.
    const expected: Record<string, string> = {
      'name == "Zebra"': '1',
      'name == "zebra"': '',
      'name != "Zebra"': '234',
      "name == ''": '3',
      'rank == null': '34',
      'rank != null': '12',
      'rank >= 2 AND rank < 10': '1',
      'open == true': '1',
      'open != true': '234',
      'start <= "2026-05-01T19:00:00.000Z"': '12',
      'name IN ["Zebra", "Elan 50% off", "x"]': '14',
      'name IN []': '',
      'name LIKE "%ELA%"': '24',
      'name LIKE "%0%%"': '4',
      'name LIKE "%_%"': '',
      'tags CONTAINS "a"': '1',
      'tags LENGTHEQUALTO 0': '2',
      'start REGEX "T[0]?9:"': '1',
      '(open == true) OR ((rank > 5) AND (name != "x"))': '12',
    };
    const found = await Promise.all(Object.keys(expected).map((text) => idsWhere(expression(text))));
    expectSame(found, Object.values(expected));

    const base = expression('rank != null');
    // `and` has to leave the expression it is called on unchanged. Its result is dropped, and
    // `base` must still find documents 1 and 2, not just the open one.
    base.and(expression('open == true'));
    expectSame(await idsWhere(base), '12');
  },

  async 'texts are sorted regardless of case and accents, and reading page by page returns each row once'(
    documents,
  ) {
    const { save, query } = await openEmpty(documents);
    const names = [
      'apple',
      'Apple',
      'Épée',
      'epee',
      'Zebra',
      'zebra',
      '“Quoted”',
      'Øre',
      'Straße',
      '10',
      'éclair',
    ];
    for (const name of names) await save(name, { type: 'Name', name });
    // A second document with the name "Zebra" gives twelve rows for eleven different names, which
    // the distinct pages below have to reduce to one.
    await save('same', { type: 'Name', name: 'Zebra', id: 'second' });

    const sorted = await query(buildQuery().select(['name']).orderBy(['name', 'id']));
    // Case and accents decide only between names that are otherwise equal: "éclair" comes before
    // "epee", while "apple" comes just before "Apple".
    expectSame(sorted, [
      '“Quoted”',
      '10',
      'apple',
      'Apple',
      'éclair',
      'epee',
      'Épée',
      'Øre',
      'Straße',
      'zebra',
      'Zebra',
      'Zebra',
    ]);
    const paged: unknown[] = [];
    // Each page starts after the last name of the page before. This works only if `>` follows the
    // same order as the sorting: if "apple" and "Apple" counted as equal, a page that ends between
    // them would lose the second one. Eleven names take six pages, and an empty seventh ends the
    // loop.
    for (let last: unknown; ; last = paged.at(-1)) {
      const page = buildQuery().selectDistinct(['name']).orderBy('name').limit(2);
      if (last) page.where(expression(`name > ${quoted(String(last))}`, true));
      const rows = await query(page);
      if (!rows.length) break;
      paged.push(...rows);
    }
    expectSame(paged, [...new Set(sorted)]);
  },

  async 'texts with quotes, wildcards or SQL are stored and found as plain text'(documents) {
    const { save, read, idsWhere } = await openEmpty(documents);
    // The index exists before the documents here, so saving has to fill it. The next check creates
    // its indexes after saving.
    await documents.createFullTextIndex(NAME, 'NAMES', ['name']);
    const texts = [
      '"',
      "'",
      '%',
      '_',
      '*',
      '\\',
      '/',
      '"x OR',
      "'; DROP TABLE documents; --",
      '") OR (true == true',
      'NEAR(a b) NOT {text0} : c*',
      '👩‍👩‍👧 🎉',
      'a\u0000b\nc\u0001',
      'x'.repeat(10_000),
    ];
    // The text also serves as the document's id. The angle brackets keep joined ids apart, as
    // `includes` would otherwise find "1" within "11".
    for (const [index, text] of texts.entries())
      await save(text, { id: `<${index}>`, name: text, list: [text] });

    for (const [index, text] of texts.entries()) {
      const own = `<${index}>`;
      expectSame((await read(text))?.name, text);
      const literal = quoted(text);
      expectSame(await idsWhere(expression(`name == ${literal}`)), own);
      expectSame(await idsWhere(expression(`name IN [${literal}]`)), own);
      expectSame(await idsWhere(expression(`list CONTAINS ${literal}`)), own);
      // Short texts also occur in longer ones, such as "*" in the text that ends with "c*", so
      // this check and the next only require the document to be among the matches.
      expectSame((await idsWhere(expression(`name LIKE ${quoted(`%${text}%`)}`))).includes(own), true);
      expectSame((await idsWhere(fullTextSearch('NAMES').matchesAll(text))).includes(own), true);
    }
  },

  async 'full-text search finds words in any language, also when only their beginning is typed'(documents) {
    const { save, idsWhere } = await openEmpty(documents);
    await save('en', { id: 'en', name: "The World's Keynote", about: 'Ada Lovelace on R&D' });
    await save('de', { id: 'de', name: 'Größere Räume', about: 'Führung durch die Straße' });
    await save('ja', { id: 'ja', name: '開会式と基調講演', about: 'コーヒー AI会議' });
    await save('zh', { id: 'zh', name: '人工智能论坛' });
    await save('th', { id: 'th', name: 'การประชุมใหญ่' });
    await save('ko', { id: 'ko', name: '개막식에서' });
    await documents.createFullTextIndex(NAME, 'ALL', ['name', 'about']);
    await documents.createFullTextIndex(NAME, 'NAMES', ['name']);

    // All words of a term have to match, each from its beginning, but Chinese, Japanese, Thai and
    // Korean texts are also found from the middle. "演基" finds nothing, because these characters
    // never follow each other in that order. A term without words finds every document.
    const expected: Record<string, string> = {
      keyn: 'en',
      "world's ada": 'en',
      'r&d': 'en',
      'keynote larger': '',
      raume: 'de',
      'strasse GRÖSS': 'de',
      基調: 'ja',
      講演: 'ja',
      演: 'ja',
      演基: '',
      ai会: 'ja',
      智能论: 'zh',
      ประชุม: 'th',
      개막: 'ko',
      막식: 'ko',
      '  ': 'dejaenkothzh',
    };
    const found = await Promise.all(
      Object.keys(expected).map((term) => idsWhere(fullTextSearch('ALL').matchesAll(term))),
    );
    // The query asks for no order, so the letters of the ids are sorted on both sides before they
    // are compared.
    expectSame(found.map(sortLetters), Object.values(expected).map(sortLetters));
    expectSame(await idsWhere(fullTextSearch('NAMES').matchesAll('ada')), '');
  },

  async 'indexes can be recreated with other fields, and are updated with the documents'(documents) {
    const { save, idsWhere } = await openEmpty(documents);
    const search = (term: string) => idsWhere(fullTextSearch('TEXTS').matchesAll(term));
    await save('1', { id: '1', name: 'first', about: 'one' });
    // Covers an unchanged definition, an added field and a removed one. Only the last definition
    // may count, so "first" is no longer found afterwards.
    for (const fields of [['name'], ['name'], ['about', 'name'], ['about']]) {
      await documents.createIndex(NAME, 'VALUES', fields);
      await documents.createFullTextIndex(NAME, 'TEXTS', fields);
    }
    expectSame([await search('first'), await search('one')], ['', '1']);
    // The new version has no name and other words, so the index must forget "one" for document 1
    // and find it only in document 2.
    await save('1', { id: '1', about: 'two' });
    await save('2', { id: '2', about: 'one' });
    expectSame([await search('one'), await search('two')], ['2', '1']);
    await documents.deleteDocument(NAME, '2');
    expectSame(await search('one'), '');
    expectSame(await idsWhere(expression('about == "two"')), '1');
  },

  async 'live queries and change listeners are called once per transaction, and only for changes that affect them'(
    documents,
  ) {
    const { save } = await openEmpty(documents);
    const results: unknown[] = [];
    const changes: string[][] = [];
    const sessions = buildQuery().select(['id']).where(expression('type == "Session"')).orderBy('id').build();
    await save('Session::1', { type: 'Session', id: '1' });
    // The listener gets the current result first, which is the `['1']` at the start of the
    // expected results.
    await documents.queryDatabase(NAME, sessions, ({ resultSet }) => results.push(resultSet), 'live');
    const filter = { type: 'regex', regex: 'Session::.*' } as const;
    const unsubscribe = await documents.subscribeToDocumentChanges(NAME, filter, ({ changedIds }) =>
      changes.push(changedIds),
    );

    // Stores all the given documents in one call, which has to reach the listeners as a single
    // change.
    const pull = (...ids: string[]) =>
      documents.replicationStore(NAME).storePulled(
        'replicator',
        ids.map((id) => ({ id: `Session::${id}`, revision: id, document: { type: 'Session', id } })),
        1,
      );
    await pull('2', '3');
    // The pattern has to match from the start of the id, so this document must not be reported,
    // although its id contains "Session::1".
    await save('Pre-Session::1', { type: 'Other' });
    // Reported to the change listener, but not to the live query, whose selected ids stay the
    // same.
    await save('Session::3', { type: 'Session', id: '3', name: 'No difference to the result' });
    await documents.purgeDocumentsByType(NAME, ['Session']);
    await settle(documents);
    expectSame(results, [['1'], ['1', '2', '3'], []]);
    expectSame(changes, [
      ['Session::2', 'Session::3'],
      ['Session::3'],
      ['Session::1', 'Session::2', 'Session::3'],
    ]);

    await unsubscribe();
    await documents.unsubscribeQuery(NAME, 'live');
    // Would change both the result and the documents, so the counts stay at 3 only if both
    // listeners are gone.
    await pull('4');
    await settle(documents);
    expectSame([results.length, changes.length], [3, 3]);
  },

  async 'a pulled revision is applied only once, and saved together with the position in the feed'(
    documents,
  ) {
    const { save, read } = await openEmpty(documents);
    const store = documents.replicationStore(NAME);
    const pulled = (revision: string, name: string) => ({ id: 'a', revision, document: { name } });
    await store.storePulled('one', [pulled('1', 'first'), { id: 'b', revision: '1', document: {} }], '7:3');
    // A change by the app keeps the pulled revision. Pulling revision 1 again is therefore skipped
    // and the app's text survives, until revision 2 replaces it.
    await save('a', { name: 'by the app' });
    await store.storePulled('one', [pulled('1', 'first'), { id: 'b', revision: '2', deleted: true }], 8);
    expectSame([await read('a'), await read('b')], [{ name: 'by the app' }, undefined]);
    expectSame([...(await store.readRevisions(['a', 'b']))], [['a', '1']]);
    // A document that was only saved by the app has no revision, so `readAnyRevision` has to
    // return a.
    await save('own', {});
    expectSame(await store.readAnyRevision(), { id: 'a', rev: '1' });
    const added = { id: 'c', revision: '1', document: { name: 'new' } };
    await store.storePulled('two', [added, pulled('2', 'second')], 9);
    expectSame([await read('a'), await read('c')], [{ name: 'second' }, { name: 'new' }]);
    // Positions are kept per replicator: the 9 of "two" leaves the 8 of "one" alone. They can be
    // texts or numbers, as the earlier "7:3" shows.
    expectSame([await store.readPosition('one'), await store.readPosition('three')], [8, undefined]);
  },

  async 'documents can be purged by channel and by type'(documents) {
    const { save, idsWhere } = await openEmpty(documents);
    await save('1', { id: '1', type: 'A', channels: [{ channel: 'public' }, { channel: 'ann' }] });
    await save('2', { id: '2', type: 'B', channels: ['ann'] });
    await save('3', { id: '3', type: 'C', channels: [{ channel: 'public' }] });
    await save('4', { id: '4', type: 'D', channels: { private: ['ann'] } });
    // One of the channels is enough, so document 1 goes although it is also in "public". Channels
    // may be records or plain texts, but document 4 stays because its channels are no list.
    await documents.purgeDocumentsByChannel(NAME, ['ann', 'bob']);
    expectSame(await idsWhere(expression('id != null')), '34');
    await documents.purgeDocumentsByType(NAME, ['C', 'c', 'X']);
    expectSame(await idsWhere(expression('id != null')), '4');
  },

  async 'simultaneous operations run one after another'(documents) {
    const { save, query } = await openEmpty(documents);
    const ids = Array.from({ length: 50 }, (_, index) => String(index));
    const counts = await Promise.all(
      ids.map(async (id) => {
        await save(id, { id, type: 'Number' });
        return (await query(buildQuery().select(['id']))).length;
      }),
    );
    // Every count is taken after the document's own save, so the one that follows the last save
    // must see all 50.
    expectSame(Math.max(...counts), 50);
    // Opening starts before closing has finished. It has to wait its turn, or the query below
    // would meet a closed database.
    const closed = documents.closeDatabase(NAME);
    await Promise.all([closed, documents.openDatabase(NAME, PASSWORD)]);
    expectSame((await query(buildQuery().select(['id']))).length, 50);
  },

  async 'a deleted database is empty when it is opened or used again'(documents) {
    const { save, read } = await openEmpty(documents);
    await save('a', { type: 'A' });
    // Deleting an open database leaves it usable: the next read and save work without opening it
    // again.
    await documents.deleteDatabase(NAME);
    expectSame(await read('a'), undefined);
    await save('a', { type: 'A' });
    await documents.closeDatabase(NAME);
    // Has to remove databases that are closed, too.
    await documents.deleteAllDatabases();
    await documents.openDatabase(NAME, PASSWORD);
    expectSame(await read('a'), undefined);
  },
};

/**
 * Contains characters with a meaning in file paths, URLs and quoted SQL names, so an engine has to
 * cope with them in every check.
 */
const NAME = 'contract-../%"';
/** Has the same format as the app's own passwords. */
const PASSWORD = 'ab'.repeat(32);

/**
 * Gives an empty, open database whatever the check before left behind. Deleting and closing must
 * therefore also succeed if the database doesn't exist or isn't open.
 */
async function openEmpty(documents: DocumentEngine) {
  await documents.deleteDatabase(NAME);
  await documents.closeDatabase(NAME);
  await documents.openDatabase(NAME, PASSWORD);
  const query = (builder: ReturnType<typeof buildQuery>) =>
    documents.queryDatabase<unknown>(NAME, builder.build());
  return {
    save: (id: string, document: StoredDocument) => documents.saveDocument(NAME, id, document),
    read: (id: string) => documents.getDocument(NAME, id),
    query,
    /** Returns the ids of the matching documents as one string. */
    idsWhere: async (filter: Expression) => (await query(buildQuery().select(['id']).where(filter))).join(''),
  };
}

/** Waits until the listeners have been called, which happens before a later read resolves. */
const settle = (documents: DocumentEngine) => documents.getDocument(NAME, 'any');

/**
 * Writes a text as a literal of the expression syntax, with a backslash before each backslash,
 * slash and double quote: `a"b` becomes `"a\"b"`.
 */
const quoted = (text: string): string => `"${text.replace(/[\\/"]/g, '\\$&')}"`;

const sortLetters = (text: string): string => [...text].sort().join('');

/**
 * Resolves to undefined if the work succeeds, so an expected failure that doesn't happen shows up
 * as a difference.
 */
const failureOf = (work: Promise<unknown>): Promise<string | undefined> =>
  work.then(
    () => undefined,
    (failure: Error) => failure.name,
  );

/**
 * JSON writes undefined within a list as null, so the two count as the same there. In a record, a
 * field that is undefined counts as missing.
 */
function expectSame(actual: unknown, expected: unknown): void {
  const [found, wanted] = [actual, expected].map((value) => JSON.stringify(value));
  if (found !== wanted) throw new Error(`Expected ${wanted}, found ${found}`);
}
