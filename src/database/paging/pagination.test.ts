import { closeEventDatabase, type EventDatabase, openEventDatabase } from '../eventDatabase';
import { queryBuilder } from '../queryBuilder';
import {
  createEmptyPage,
  createPage,
  getNullablePaginatedFilterQuery,
  makeCursor,
  resolveCursorString,
} from './pagination';

const { expression } = queryBuilder;

interface Speaker {
  id: string;
  /** Usually a string, but a document may contain any type. */
  name?: unknown;
  company?: string | null;
  order?: number | string | null;
}

let database: EventDatabase;
beforeEach(async () => {
  database = await openEventDatabase('production', 'a');
});
afterEach(async () => {
  await closeEventDatabase('production', 'a');
  await database.deleteDatabase();
});

const save = async (speakers: Speaker[]) => {
  for (const speaker of speakers) await database.saveDocument('Speaker', speaker.id, speaker);
};

const readPage = (sortFields: string[], limit: number, cursor?: string | null) =>
  getNullablePaginatedFilterQuery<Speaker>({
    cursor: cursor ? resolveCursorString(cursor) : null,
    sortFields,
    queryFunction: (query) => database.query<Speaker>(query),
    baseExpression: expression('type == "Speaker"'),
    limit,
    selectFields: '*',
  });

async function readAll(sortFields: string[], limit: number) {
  const ids: string[] = [];
  let cursor: string | null = null;
  for (let hasNextPage = true; hasNextPage; ) {
    const page = await readPage(sortFields, limit, cursor);
    ids.push(...page.data.map(({ id }) => id));
    cursor = makeCursor(page.data, sortFields);
    hasNextPage = page.hasNextPage && ids.length < 1_000;
  }
  return ids;
}

test.each([[['name', 'company', 'id']], [['company', 'name', 'id']], [['order', 'name', 'id']], [['id']]])(
  'pages sorted by %p hold each row once, in order',
  async (sortFields) => {
    const names = [
      'A_b',
      'Aab',
      'Aaw',
      'Axb',
      'A::b',
      'A:',
      'é "x"',
      'Eve',
      'zoe',
      '=3',
      '',
      null,
      undefined,
    ];
    const odd = [{ en: 'Bo' }, { en: 'Al', de: '::_%' }, ['b'], 7, true];
    await save(
      [...names, ...odd].flatMap((name, index) =>
        [null, '', 'Z_z', 'Zaz'].map((company, other) => ({
          id: `${index}${['_', '::', '%5f', '-'][other]}:`,
          name,
          company,
          order: index % 3 ? 12 - index : [null, '3'][index % 2],
        })),
      ),
    );
    const { data } = await readPage(sortFields, 1_000);
    const ids = data.map(({ id }) => id);
    expect(new Set(ids).size).toBe((names.length + odd.length) * 4);

    expect(await readAll(sortFields, 1)).toEqual(ids);
    expect(await readAll(sortFields, 7)).toEqual(ids);
  },
);

test('rows without a value in the first sort field come last, and a page may contain both kinds', async () => {
  await save([{ id: '1' }, { id: '2', name: 'Bo' }, { id: '3', name: '' }, { id: '4', name: 'Al' }]);
  const first = await readPage(['name', 'id'], 3);
  expect(first).toMatchObject({ data: [{ id: '4' }, { id: '2' }, { id: '1' }], hasNextPage: true });
  const second = await readPage(['name', 'id'], 3, makeCursor(first.data, ['name', 'id']));
  expect(second).toMatchObject({ data: [{ id: '3' }], hasNextPage: false });
});

test('paging goes on after the last speaker of a page was renamed', async () => {
  await save([
    { id: '1', name: 'Al' },
    { id: '2', name: 'Bo' },
    { id: '3', name: 'Cy' },
  ]);
  const first = await readPage(['name', 'id'], 1);
  const cursor = makeCursor(first.data, ['name', 'id']);
  await save([{ id: '1', name: 'Zoe' }]);
  expect(await readPage(['name', 'id'], 1, cursor)).toMatchObject({ data: [{ id: '2' }], hasNextPage: true });
});

test('paging goes on after the last session of a page was moved to the evening', async () => {
  const at = (hour: string) => `2027-03-01T${hour}:00:00.000Z`;
  const sessions = ['08', '09', '10'].map((hour) => ({ id: hour, startTime: at(hour) }));
  for (const session of sessions) await database.saveDocument('Session', session.id, session);
  const read = (cursor: string | null) =>
    getNullablePaginatedFilterQuery<{ id: string }>({
      cursor: cursor ? resolveCursorString(cursor) : null,
      sortFields: ['sessionDoc.startTime', 'sessionDoc.id'],
      queryFunction: (query) => database.query<{ id: string }>(query),
      baseExpression: expression('sessionDoc.type == "Session"'),
      limit: 1,
      selectFields: ['sessionDoc.id', 'sessionDoc.startTime'],
      fromExpression: 'sessionDoc',
    });
  const { data } = await read(null);
  const cursor = makeCursor(data, ['sessionDoc.startTime', 'sessionDoc.id'], {
    'sessionDoc.startTime': 'startTime',
    'sessionDoc.id': 'id',
  });
  await database.saveDocument('Session', '08', { id: '08', startTime: at('20') });

  expect(await read(cursor)).toMatchObject({ data: [{ id: '09' }], hasNextPage: true });
});

test.each([
  [{ name: 'A_b', id: '1' }, 'name_A%5fb::id_1', { name: 'A_b', id: '1' }],
  [{ name: 'A:', id: '1' }, 'name_A%3a::id_1', { name: 'A:', id: '1' }],
  [{ name: 'A::b', id: '1' }, 'name_A%3a:b::id_1', { name: 'A::b', id: '1' }],
  [{ name: '', id: '4' }, 'name_::id_4', { name: '', id: '4' }],
  [{ name: '=3', id: 4 }, 'name_%3d3::id_=4', { name: '=3', id: 4 }],
  [{ name: { en: '::_' } }, 'name_={"en":"%3a:%5f"}::id_=null', { name: { en: '::_' }, id: null }],
])('the cursor of %p is %s', (row, text, cursor) => {
  expect(makeCursor([{}, row], ['name', 'id'])).toBe(text);
  expect(resolveCursorString(text)).toEqual(cursor);
});

test('pages with different cursors or arguments have different ids', () => {
  const page = { type: 'Speakers', dataProperty: 'speakers', data: [1], args: { limit: 1 } } as const;
  expect(createPage({ ...page, data: [1], nextCursor: 'id_1', hasNextPage: true })).toEqual({
    id: 'FirstPage::{"limit":1}',
    __typename: 'SpeakersPaginated',
    speakers: [1],
    pageInfo: {
      id: 'Speakers::FirstPage::{"limit":1}',
      __typename: 'PageInfo',
      cursor: 'id_1',
      hasNextPage: true,
    },
  });
  expect(createEmptyPage(page)).toEqual({
    id: 'Speakers::Empty',
    __typename: 'Paginated',
    speakers: [],
    pageInfo: { id: 'Speakers::Empty', __typename: 'PageInfo', cursor: null, hasNextPage: false },
  });
});
