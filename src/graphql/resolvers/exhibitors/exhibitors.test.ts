import { EventDatabase } from '@/database/eventDatabase';
import { localGql } from '@/services/gql';
import { getConfig } from '@/services/settings/configuration';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { watchQueryResults } from '@/testing/watchQueryResults';
import { createFernlight } from '../../../../sandbox/events/fernlight';
import { fernlightId as id } from '../../../../sandbox/events/fernlight/forum';
import { startCacheMonitors } from '../../cache/cacheMonitors';
import { GET_PAGE_BANNER_CONFIG } from '../../operations/banners';
import { EXHIBITOR_FRAGMENT, GET_EXHIBITOR_FILTERS } from '../../operations/exhibitors';
import { entityCacheMonitors } from '..';

const forum = createFernlight({ now: new Date('2026-05-18T10:15:00.000Z'), origin: 'http://localhost' });
const { id: eventId, environment } = forum;
const spoke = id('exhibitor', 'spokeAndSons');
const stored = (type: string) => forum.documents.filter((document) => document.type === type);
const sponsorshipLevelId = stored('Exhibitor').find((one) => one.id === spoke)?.sponsorshipLevelId;
const [bannerId = ''] = Object.keys(stored('EventAppConfig')[0]?.pageBanners ?? {});
const question = id('exhibitor question', 'offers');

const NAMES = ['Acme', 'Acme', '', null, undefined, 'snake_case', 'a::b:', 'Say "hi"', 'Zoë'];
const crowd = Array.from({ length: 5000 }, (_, index) => ({
  type: 'Exhibitor',
  id: `crowd-${index}`,
  name: NAMES[index % NAMES.length],
}));

const inGerman = (type: string, texts: object) => ({ type, id: `${eventId}/de-DE`, ...texts });

let phone: TestPhone;

beforeAll(async () => {
  const documents = [
    ...forum.documents.filter(({ type }) => type !== 'EventLocale'),
    ...crowd,
    {
      type: 'Exhibitor',
      id: 'odd',
      profileId: 'a/../b',
      websiteUrl: 'odd.example',
      twitterUrl: 'HTTP://odd',
    },
    { type: 'EventLocale', id: 'en', cultureCode: 'en-US', isDefault: true },
    { type: 'EventLocale', id: 'de', cultureCode: 'de-DE' },
    { type: 'SelectedLocale', id: eventId, cultureCode: 'de-DE' },
    {
      type: 'PlexaCustomObjects',
      id: `${eventId}/1031`,
      [bannerId]: { _pageBanners_title__resx: 'Stempel' },
    },
    inGerman('ExhibitorTranslation', {
      [`exhibitor_${spoke}_name__resx`]: 'Speiche & Söhne',
      ...Object.fromEntries(
        crowd.filter((_, at) => at % 2).map((one) => [`exhibitor_${one.id}_name__resx`, 'Aal']),
      ),
    }),
    inGerman('ExhibitorSponsorshipLevelTranslation', {
      [`sponsorship_level_${sponsorshipLevelId}_name__resx`]: 'Krone',
    }),
    inGerman('ExhibitorCustomQuestionFieldTranslation', {
      [`exhibitor_custom_field_question_label_${question}__resx`]: 'Angebot',
    }),
  ];
  phone = await openOnTestPhone({ ...forum, documents });
}, 60_000);

afterEach(() => jest.restoreAllMocks());

afterAll(() => phone.switchOff());

const assets = () => `${getConfig(environment).tarnelService.url}/assets`;

const GET_DETAILS = localGql(
  `query getDetails($eventId: String!, $filters: ExhibitorsFilters, $featured: Boolean) {
    exhibitors(eventId: $eventId, filters: $filters, featured: $featured, locale: "de-DE") @client {
      ...ExhibitorFields
      staffRaw @client
      categories(locale: "de-DE") @client
      attachments @client { id }
      links @client { id }
      sessions(locale: "de-DE") @client { id code sponsors(locale: "de-DE") @client { id name } }
    }
  }`,
  [EXHIBITOR_FRAGMENT],
);

const only = (...exhibitorIds: string[]) => ({ eventId, filters: { exhibitorIds } });

test('an exhibitor is translated, and includes its staff, categories, files, links and sessions', async () => {
  const [exhibitor] = (await phone.execute(GET_DETAILS, only(spoke))).exhibitors;
  expect(exhibitor).toMatchObject({
    name: 'Speiche & Söhne',
    sponsorshipLevelName: 'Krone',
    sponsorshipLevelRank: 1,
    bannerImage: `${assets()}/exhibitorprofile/banner-spokeAndSons?environment=${environment}`,
    virtualBoothUrl: expect.stringContaining('/stand'),
    staffRaw: stored('ExhibitorStaff').filter(({ exhibitorId }) => exhibitorId === spoke),
    categories: [{ name: 'Getting around' }],
    attachments: [expect.anything()],
    links: [expect.anything()],
  });
  expect(exhibitor?.sessions.at(-1)).toMatchObject({
    code: 'schoolStreets',
    sponsors: [{ name: 'Speiche & Söhne' }],
  });
});

test('an exhibitor with few fields gets default values, and URLs that can be opened', async () => {
  expect((await phone.execute(GET_DETAILS, only('odd'))).exhibitors).toMatchObject([
    {
      featured: false,
      eventSponsor: false,
      bannerImage: null,
      profileImage: `${assets()}/exhibitorprofile/a%2F..%2Fb?environment=${environment}`,
      websiteUrl: 'https://odd.example',
      twitterUrl: 'HTTP://odd',
      staffRaw: [],
      categories: [],
      sessions: [],
    },
  ]);
});

test('loading many exhibitors takes no more database queries than loading one', async () => {
  const query = jest.spyOn(EventDatabase.prototype, 'query');
  const countReads = async (variables: object) => {
    query.mockClear();
    await phone.execute(GET_DETAILS, variables);
    return query.mock.calls.length;
  };
  const ofOne = await countReads(only(spoke));
  expect(await countReads(only(...stored('Exhibitor').map((one) => one.id)))).toBeLessThanOrEqual(ofOne);
});

test('pages show each of 5,000 exhibitors once', async () => {
  const GET_PAGE = localGql(`query getPage($eventId: String!, $offset: Int) {
    exhibitors(eventId: $eventId, sortBy: ["name"], offset: $offset, limit: 400, locale: "de-DE") @client { id }
  }`);
  const shown: string[] = [];
  for (let offset = 0; offset === shown.length; offset += 400) {
    shown.push(...(await phone.execute(GET_PAGE, { eventId, offset })).exhibitors.map((one) => one.id));
  }
  expect(shown.filter((one) => one.startsWith('crowd')).sort()).toEqual(crowd.map((one) => one.id).sort());
}, 60_000);

test('a category shows its banner or its logos', async () => {
  const { exhibitorCategories } = await phone.execute(
    localGql(`query getCategories($eventId: ID!) {
      exhibitorCategories(eventId: $eventId) @client { displayType bannerImage previewExhibitorsDetails }
    }`),
    { eventId },
  );
  const shownAs = (type: string) => exhibitorCategories.find(({ displayType }) => displayType === type);
  expect(shownAs('BANNER')).toMatchObject({
    bannerImage: expect.stringContaining(`${assets()}/${eventId}/exhibitorcategory/banner-`),
    previewExhibitorsDetails: [],
  });
  expect(shownAs('LOGO')?.bannerImage).toBeNull();
  expect(shownAs('LOGO')?.previewExhibitorsDetails[0]?.logoUrl).toContain(
    `/${eventId}/exhibitorprofile/logo-`,
  );
});

test('users can filter by sponsorship level, virtual booth and custom question', async () => {
  const { event } = await phone.execute(GET_EXHIBITOR_FILTERS, { eventId, locale: 'de-DE' });
  expect(event?.sponsorshipLevelsPaginated.sponsorshipLevels[0]).toMatchObject({ name: 'Krone', rank: 1 });
  expect(event?.virtualBoothExhibitors).toHaveLength(3);
  expect(event?.exhibitorCustomFieldsPaginated.paginatedData).toMatchObject([{ filterLabel: 'Angebot' }]);

  const GET_NEXT = localGql(`query getNext($eventId: ID!, $question: ID!) {
    event(eventId: $eventId) @client {
      sponsorshipLevelsPaginated(limit: 1, cursor: "1") @client { sponsorshipLevels { rank } pageInfo { cursor } }
      exhibitorCustomFieldsById(customFieldId: $question) @client { id }
    }
  }`);
  expect((await phone.execute(GET_NEXT, { eventId, question })).event).toMatchObject({
    sponsorshipLevelsPaginated: { sponsorshipLevels: [{ rank: 2 }], pageInfo: { cursor: '2' } },
    exhibitorCustomFieldsById: [{ id: question }],
  });
});

describe('open screens', () => {
  let stop: () => Promise<void>;
  beforeAll(() => {
    stop = startCacheMonitors(entityCacheMonitors, phone.client, phone.context);
  });
  afterAll(() => stop());

  const change = (type: string, documentId: string, fields: object) =>
    phone.context.eventDatabase.updateDocument(type, documentId, { id: documentId, ...fields });

  test('update when an exhibitor changes, and keep the selected language', async () => {
    const { answers, until } = watchQueryResults(phone.client, GET_DETAILS, only(spoke));
    await until(({ exhibitors }) => exhibitors[0]);

    await change('Exhibitor', spoke, { location: 'Stand 99' });
    await until(({ exhibitors }) => exhibitors[0]?.location === 'Stand 99');
    expect(answers.at(-1)?.exhibitors[0]?.name).toBe('Speiche & Söhne');

    await change('SponsorshipLevel', String(sponsorshipLevelId), { rank: 7 });
    await until(({ exhibitors }) => exhibitors[0]?.sponsorshipLevelRank === 7);
    await change('ExhibitorStaff', 'new', { exhibitorId: spoke, attendeeId: 'newcomer' });
    await until(({ exhibitors }) =>
      exhibitors[0]?.staffRaw.some(({ attendeeId }) => attendeeId === 'newcomer'),
    );
  });

  test('show the banners in the selected language until they are removed', async () => {
    const { answers, until } = watchQueryResults(phone.client, GET_PAGE_BANNER_CONFIG, {
      eventId,
      locale: 'de-DE',
      localeId: '1031',
    });
    await until(Boolean);
    const exhibitorBanners = answers.at(-1)?.exhibitorBanners;
    expect(exhibitorBanners?.allBanners).toMatchObject([
      { title: 'Stempel', body: expect.stringContaining('seven stands') },
      { buttonText: 'Meet Fibra', buttonDestinationType: 'VIRTUAL_BOOTH' },
    ]);
    expect(exhibitorBanners?.bannerCarouselPlacementSettings?.[0]?.placements).toHaveLength(2);

    await change('EventAppConfig', eventId, { pageBanners: null, pageBannerPages: null });
    await until((data) => data.exhibitorBanners?.allBanners?.length === 0);
  });
});
