import { gql } from '@apollo/client';
import { PAGE_INFO_FRAGMENT } from '@/database/paging/pagination';
import { localGql } from '@/services/gql';
import { openOnTestPhone, type TestPhone } from '@/testing/testPhone';
import { watchQueryResults } from '@/testing/watchQueryResults';
import { english, german, type SeedLanguage } from '../../../../sandbox/events/compactEvent';
import { createWattentage } from '../../../../sandbox/events/wattentage';
import { startCacheMonitors } from '../../cache/cacheMonitors';
import { updateSelectedLocale } from '../../updateSelectedLocale';
import { entityCacheMonitors, settingsCacheMonitors } from '..';

const event = createWattentage({ now: new Date(), origin: 'http://localhost' });
const { id: eventId, environment } = event;

let phone: TestPhone;
let stopMonitors: () => Promise<void>;

beforeEach(async () => {
  phone = await openOnTestPhone(event);
  const monitors = [...settingsCacheMonitors, ...entityCacheMonitors];
  stopMonitors = startCacheMonitors(monitors, phone.client, phone.context);
});

afterEach(async () => {
  await stopMonitors();
  await phone.switchOff();
});

const store = (type: string, fields: object, id = eventId) =>
  phone.context.eventDatabase.updateDocument(type, id, { id, ...fields });

const choose = ({ localeId, cultureCode, name }: SeedLanguage) =>
  updateSelectedLocale(phone.client, environment, eventId, {
    id: 'any',
    localeId,
    cultureCode,
    languageName: name,
    languageCountry: name,
  });

const GET_CONTENT = localGql(`
  query getContent($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id title location
      appConfig(locale: $locale) @client { customPages }
      speakersPaginated(locale: $locale) @client { speakers { id title } }
    }
  }
`);

test.each([
  [english, 'Mudflat Days', 'Dyke reeve', 'Rubber boots'],
  [german, 'Wattentage', 'Deichgräfin', 'Gummistiefel'],
])("the event's texts are in the selected language: %j", async (language, title, role, pageText) => {
  await choose(language);
  const { event: shown } = await phone.execute(GET_CONTENT, { eventId, locale: language.cultureCode });

  expect([shown?.title, shown?.speakersPaginated.speakers[0]?.title]).toEqual([title, role]);
  expect(JSON.stringify(shown?.appConfig?.customPages)).toContain(pageText);
});

test('an open screen updates when the language, a document or a translation changes', async () => {
  await choose(english);
  const screen = watchQueryResults(phone.client, GET_CONTENT, { eventId, locale: 'en-US' });
  const shows = (...texts: string[]) =>
    screen.until((answer) => texts.every((text) => JSON.stringify(answer).includes(text)));
  await shows('Mudflat Days');
  const speakerId = screen.answers.at(-1)?.event?.speakersPaginated.speakers[0]?.id ?? '';

  await store('Event', { title: 'Wattenwoche' });
  await store('Speaker', { title: 'Oberdeichgräfin' }, speakerId);
  const texts = { [eventId]: { title: 'Mudflat Week' }, [speakerId]: { title: 'Chief reeve' } };
  await store('EventTranslation', { 'en-US': texts }, `${eventId}/en-US`);
  await shows('Mudflat Week', 'Chief reeve');
  expect(JSON.stringify(screen.answers)).not.toMatch(/Wattenwoche|gräfin/);

  await choose(german);
  await shows('Wattenwoche', 'Oberdeichgräfin', 'Packliste');
  screen.stop();
});

const GET_SETTINGS = localGql(`
  query getSettings($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      eventFeatures @client { mobileApp }
      eventProfileSettings @client { eventProfileSettings }
      homeSchedulerConfig(locale: $locale) @client { settings }
      featuredDiscussion(locale: $locale) @client { title status }
      eventRichTextDescription(locale: $locale) @client { richTextDescription }
      privacyPolicy(locale: $locale) @client { link policyType }
      privacyCompliancePolicy(locale: $locale) @client { ccpaLinkText showCcpaExternalSectionFlag }
    }
  }
`);

test('an open screen updates when settings arrive or change, and never loses its data', async () => {
  const screen = watchQueryResults(phone.client, GET_SETTINGS, { eventId, locale: 'en-US' });
  await screen.until(Boolean);
  const firstAnswer = screen.answers.length - 1;
  const cards = (name: string) => ({ scheduledCards: { links: { tides: { name } } } });
  const objects = { talk: { _discussion_Name__resx: 'Seals' }, tides: { _customCards_Name__resx: 'Tides' } };
  const policy = {
    showPrivacyPolicy: true,
    privacyPolicyLink: 'https://a.example',
    privacyPolicyLinkText: 'A',
  };
  await store('PlexaCustomObjects', objects, `${eventId}/1033`);

  const changes: [type: string, fields: object, shown: string][] = [
    ['EventFeatures', { mobileApp: { sessionQa: true } }, '"sessionQa":true'],
    ['EventProfileSettings', { eventProfileSettings: { lastModifiedDate: 'today' } }, 'today'],
    ['HomeSchedulerConfig', { settings: cards('Gezeiten') }, 'Tides'],
    ['FeaturedDiscussion', { id: 'talk', title: 'Robben' }, '"title":"Seals","status":"OVER"'],
    ['FeaturedDiscussion', { id: 'next', title: 'Möwen' }, 'Möwen'],
    ['EventRichTextDescription', { richTextDescription: '<b>Watt</b>' }, 'Three days'],
    ['EventPrivacyCompliancePolicy', { showCcpaExternalSectionFlag: true }, 'Flag":true'],
    ['Event', policy, 'planner'],
  ];
  for (const [type, fields, shown] of changes) {
    await store(type, fields);
    await screen.until((answer) => JSON.stringify(answer).includes(shown));
  }
  screen.stop();

  expect(screen.answers.slice(firstAnswer)).not.toContain(undefined);
});

test("a description without a translation keeps the organiser's formatting", async () => {
  await store('EventRichTextDescription', { richTextDescription: '<b>Watt</b>' });
  await store('EventTranslation', { 'en-US': {} }, `${eventId}/en-US`);

  const { event: shown } = await phone.execute(GET_SETTINGS, { eventId, locale: 'en-US' });

  expect(shown?.eventRichTextDescription).toMatchObject({ richTextDescription: '<b>Watt</b>' });
});

const GET_PAGE = gql`
  query getSessions {
    event(eventId: $eventId) @client {
      sessionsPaginated(limit: 3, cursor: $cursor) @client {
        sessions { id name startTime speakerIds }
        pageInfo {
          ...PageInfoFields
        }
      }
    }
  }
  ${PAGE_INFO_FRAGMENT}
`;

interface PageData {
  event: {
    sessionsPaginated: {
      sessions: { startTime: string }[];
      pageInfo: { cursor: string; hasNextPage: boolean };
    };
  };
}

test('all sessions are returned in pages, sorted by start time', async () => {
  const times: string[] = [];
  let cursor: string | null = null;
  do {
    const data: PageData = await phone.execute(GET_PAGE, { eventId, cursor });
    const { sessions, pageInfo } = data.event.sessionsPaginated;
    times.push(...sessions.map(({ startTime }) => startTime));
    cursor = pageInfo.hasNextPage ? pageInfo.cursor : null;
  } while (cursor);

  expect(times).toHaveLength(event.documents.filter(({ type }) => type === 'Session').length);
  expect(times).toEqual([...times].sort());
});
