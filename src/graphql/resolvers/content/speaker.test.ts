import { EventDatabase } from '@/database/eventDatabase';
import { localGql, type ResultOf } from '@/services/gql';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { createTestEvent, testSession } from '../../../../sandbox/testEvent';
import { speakerResolverDefinition } from './speaker';

const base = createTestEvent();
const { id: eventId, environment } = base;

const FIRST_NAMES = ['Ada', 'Ada', '', null, undefined, 'snake_case', 'a::b:', 'Say "hi"', 'Zoë'];
const LAST_NAMES = ['Lovelace', null, '', 'x_y', undefined];

const speakers = Array.from({ length: 5000 }, (_, index) => ({
  type: 'Speaker',
  id: `speaker_${index}`,
  firstName: FIRST_NAMES[index % FIRST_NAMES.length],
  lastName: LAST_NAMES[index % LAST_NAMES.length],
  isFeaturedSpeaker: index % 10 === 0,
  order: index % 7 === 0 ? undefined : index % 23,
}));

const translations = Object.fromEntries(
  speakers.filter((_, index) => index % 2).map(({ id }) => [id, { firstName: 'Zora', lastName: 'Aal' }]),
);

const website = { name: 'Notes', url: 'https://notes.example' };
const embedded = [{ fileName: 'inside' }, {}];
const fileOwners = [
  { id: 'filed', documents: embedded, relatedWebsites: [website] },
  { id: 'embedded', documents: embedded },
  { id: 'counted', documents: embedded, attachmentCount: 2 },
].map((owner, order) => ({ ...owner, type: 'Speaker', company: 'Archive', order }));

let phone: TestPhone;

beforeAll(async () => {
  const documents = [
    ...base.documents.filter(({ type }) => type !== 'Speaker' && type !== 'EventLocale'),
    ...speakers,
    ...fileOwners,
    {
      ...testSession('talk'),
      speakers: ['filed'],
      documents: embedded,
      displayOnAgenda: true,
      isOpenForPlexa: true,
      associatedRegistrationTypes: [],
    },
    { type: 'Attachment', id: '1', entityId: 'filed', fileName: 'b' },
    { type: 'Attachment', id: '2', entityId: 'filed', fileName: 'a' },
    { type: 'EventLocale', id: 'en', cultureCode: 'en-US', isDefault: true },
    { type: 'EventLocale', id: 'de', cultureCode: 'de-DE' },
    { type: 'EventTranslation', id: `${eventId}/de-DE`, 'de-DE': translations },
  ];
  phone = await openOnTestPhone({ ...base, documents });
}, 60_000);

afterEach(() => jest.restoreAllMocks());

afterAll(() => phone.switchOff());

const GET_PAGE = localGql(`
  query getPage($eventId: ID!, $cursor: String, $sortBy: [String!], $featured: Boolean, $limit: Int) {
    event(eventId: $eventId) @client {
      speakersPaginated(cursor: $cursor, sortBy: $sortBy, featuredSpeaker: $featured, limit: $limit, locale: "de-DE") @client {
        speakers { id firstName }
        pageInfo { cursor hasNextPage }
      }
    }
  }
`);

test.each([
  { variables: { limit: 97 }, expected: [...speakers, ...fileOwners] },
  {
    variables: { limit: 8, sortBy: ['order'], featured: true },
    expected: speakers.filter((one) => one.isFeaturedSpeaker),
  },
])(
  'paging shows each speaker once, whatever their names: $variables',
  async ({ variables, expected }) => {
    const shown = [];
    let cursor: string | null | undefined;
    do {
      const data: ResultOf<typeof GET_PAGE> = await phone.execute(GET_PAGE, {
        eventId,
        cursor,
        ...variables,
      });
      const page = data.event?.speakersPaginated;
      shown.push(...(page?.speakers ?? []));
      cursor = page?.pageInfo.hasNextPage ? page.pageInfo.cursor : null;
    } while (cursor && shown.length <= expected.length);

    expect(shown.map(({ id }) => id).sort()).toEqual(expected.map(({ id }) => id).sort());
    expect(shown.filter(({ id, firstName }) => id in translations && firstName !== 'Zora')).toEqual([]);
  },
  60_000,
);

const GET_FILES = localGql(`
  query getFiles($eventId: ID!, $searchTerm: String) {
    event(eventId: $eventId) @client {
      speakersPaginated(searchTerm: $searchTerm, sortBy: ["order"]) @client {
        speakers { id relatedWebsites attachments @client { fileName } }
      }
    }
  }
`);

test('speakers have their attachments sorted by name or, without any, the files in their own document', async () => {
  const { event } = await phone.execute(GET_FILES, { eventId, searchTerm: 'archive' });

  const found = event?.speakersPaginated.speakers ?? [];
  expect(found.map(({ attachments }) => attachments.map(({ fileName }) => fileName))).toEqual([
    ['a', 'b'],
    ['inside'],
    [],
  ]);
  expect(found[0]?.relatedWebsites).toEqual([website]);
});

const GET_SESSIONS = localGql(`
  query getSpeakerSessions($eventId: ID!) {
    event(eventId: $eventId) @client {
      speaker(id: "filed") @client { sessions @client { id attachments @client { fileName } } }
    }
  }
`);

test("a speaker's sessions include the files in their own documents", async () => {
  const { event } = await phone.execute(GET_SESSIONS, { eventId });

  expect(event?.speaker?.sessions).toMatchObject([{ id: 'talk', attachments: [{ fileName: 'inside' }] }]);
});

test('loading the attachments of a page, or many changed speakers, takes only a few database queries', async () => {
  await phone.context.eventDatabase.saveDocument('SelectedLocale', eventId, { cultureCode: 'de-DE' });
  const query = jest.spyOn(EventDatabase.prototype, 'query');

  await phone.execute(GET_FILES, { eventId });
  const ids = speakers.slice(0, 300).map(({ id }) => id);
  await speakerResolverDefinition.updateCacheWithIds(phone.client, environment, eventId, ids);

  expect(query.mock.calls.length).toBeLessThan(10);
});
