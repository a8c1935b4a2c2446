/*
 * Tracks facts through the one shared Analytics instance and checks what arrives at two ends: a
 * sandbox server that collects the records sent over HTTP, and a mocked Mixpanel. A delivery test
 * calls openEvent() to set the event and the login, then tracks, then polls with receive() until
 * enough records are there. The instance, the sandbox and the count of records already read live
 * on from one test to the next.
 */
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { LocalState } from '@apollo/client/local-state';
import { systemDatabase } from '@/database/systemDatabase';
import { sandboxPort } from '@/platform/shell/buildSettings.node';
import { getConfig } from '@/services/settings/configuration';
import { waitUntil } from '@/testing/waitUntil';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import { AuthManager } from '../authManager';
import { Analytics, track } from '.';
import type { FactDefinition } from './factDefinitions';
import type { Fact } from './facts';
import { isSendable } from './isSendable';

/**
 * Jest moves jest.mock() above the imports and rejects a factory that refers to outer variables
 * unless their names start with `mock`. This one is read only when openMixpanel() is called, by
 * which time it has been assigned.
 */
const mockMixpanel = { track: jest.fn() };
jest.mock('@/platform/reporting/mixpanel', () => ({ openMixpanel: async () => mockMixpanel }));

const environment = 'production';
/**
 * Without a token, createMixpanelDestination() would not open Mixpanel, and the mock would get no
 * calls.
 */
const config = { ...getConfig(environment), mixpanel: { token: 'a token' } };
const analytics = Analytics.getInstance();
let sandbox: Sandbox;

beforeAll(async () => {
  await systemDatabase.open();
  sandbox = await startSandbox({ port: sandboxPort, events: () => [] });
});

afterAll(async () => {
  await sandbox.stop();
  await systemDatabase.close();
});

beforeEach(async () => {
  mockMixpanel.track.mockClear();
  await analytics.initialize(config);
});

/** Opens an event, logged in as its attendee "ada" or anonymously. */
async function openEvent(eventId: string, isLoggedIn: boolean) {
  const profile = isLoggedIn ? { __typename: 'Attendee', id: `ada-${eventId}`, isGuest: false } : null;
  // No request leaves this client: the resolvers supply the fields that readBaseProperties() asks
  // for.
  const client = new ApolloClient({
    cache: new InMemoryCache(),
    link: ApolloLink.empty(),
    localState: new LocalState({
      resolvers: {
        Query: { event: () => ({ __typename: 'Event', id: eventId }) },
        Event: {
          accounts: () => [{ __typename: 'Account', id: 'A', mappingId: `account-${eventId}` }],
          user: () => ({ __typename: 'User', id: eventId }),
        },
        User: { profile: () => profile },
      },
    }),
  });
  const manager = AuthManager.getInstance();
  const login = {
    bearerToken: 'B',
    bearerTokenTTL: 60,
    refreshToken: 'R',
    refreshTokenTTL: 60,
    csrfToken: 'C',
  };
  if (isLoggedIn) await manager.saveAccessToken(eventId, login, environment);
  else await manager.refreshRoleCache(eventId, environment);
  // The client is new on each call, so setClient() does not return early, even for the event that
  // is already open. It clears the base properties, and the next fact reads them under the login
  // set above.
  analytics.setClient(client, eventId);
}

let seen = 0;
/** Returns the facts that have reached the service since the last call, once there are at least `count`. */
async function receive(count: number): Promise<Record<string, unknown>[]> {
  let facts: Record<string, unknown>[] = [];
  await waitUntil(async () => {
    const response = await fetch(`${sandbox.url}/control/analytics/facts`);
    facts = (await response.json()).slice(seen);
    return facts.length >= count;
  });
  // Counts extra records too, so that the next call starts after them: with 2 read by the first
  // test, the second one slices from index 2.
  seen += facts.length;
  return facts;
}

const guideViewed = { id: 'event_guide_viewed', duration: 1500 } as const;

// The constructor drops definitions that isSendable() refuses, and a Map keeps one entry per id,
// so a broken or duplicated definition shows as a smaller number here.
test('the definitions of all 145 facts of the catalogue are valid', () => {
  expect(analytics.factDefinitions.size).toBe(145);
});

// Where a row has an `id`, it tells what is wrong. `Seen` is odd because an activity type needs an
// object and an action with a dot between them, as in `event.seen`.
test.each([
  null,
  { destinations: ['Analytics'] },
  { id: 'no destination' },
  { id: 'none either', destinations: [] },
  { id: 'unknown destination', destinations: ['Analytics', 'Elsewhere'] },
  { id: 'no activity', destinations: ['AttendeeActivities'], objectIdAttribute: 'id' },
  { id: 'odd activity', destinations: ['AttendeeActivities'], activityType: 'Seen', objectIdAttribute: 'id' },
  { id: 'no object', destinations: ['AttendeeActivities'], activityType: 'event.seen' },
])('refuses the definition %j', (definition) => {
  expect(isSendable(definition as Partial<FactDefinition> | null)).toBe(false);
});

test("an attendee's fact is sent to all of its destinations, in the format of each", async () => {
  await openEvent('E1', true);
  track(guideViewed, 'E1', 1_700_000_000_000);

  const facts = await receive(2);
  const activity = facts.find(({ type }) => type === 'aa_attendee_activities');
  const product = facts.find(({ type }) => type === 'tar_screen_viewed');
  expect(product).toMatchObject({
    activity_id: expect.any(String),
    event_name: 'event_guide_viewed',
    ts: 1_700_000_000_000,
    ver: '2.0',
    environment,
    event_id: 'E1',
    attendee_id: 'ada-E1',
    attendee_type: 'core.invitee',
    duration: 1500,
    entity_name: null,
  });
  expect(product).not.toHaveProperty('account_id');
  expect(activity).toMatchObject({
    time: 1_700_000_000_000,
    activity_type: 'event.viewed_home',
    schema_version: 'v1',
    object_id: 'E1',
    data: { platform: 'ZoziraMeetMobile', duration: 1500 },
    account_id: 'account-E1',
    attendee_id: 'ada-E1',
  });

  // send() calls the destinations in one synchronous loop, so Mixpanel has its record by the time
  // the other two have arrived.
  const [[name, properties]] = mockMixpanel.track.mock.calls;
  expect(name).toBe('event_guide_viewed');
  expect(properties.duration).toBe(1500);
  // Mixpanel gets the time of sending. The timestamp passed to track() lies in 2023 and would fail
  // this check.
  expect(Date.now() - properties.ts).toBeLessThan(5000);
});

test('attributes that only attendee activities have are left out of all other records', async () => {
  const exhibitor = { featuredExhibitor: true, sponsoredExhibitor: false };
  const sponsorship = { sponsorshipLevelId: 'gold', sponsorshipLevelName: 'Gold' };
  const viewed = { duration: 1, entity_id: 'X', entity_name: 'Spoke and sons' };
  await openEvent('E1', true);
  track({ id: 'exhibitor_detail_screen_viewed', ...viewed, ...exhibitor, ...sponsorship }, 'E1');

  const facts = await receive(2);
  const activity = facts.find(({ type }) => type === 'aa_attendee_activities');
  const product = facts.find(({ type }) => type === 'tar_screen_viewed');
  // The fact has no `exhibitorId`: the definition's mapping derives it from `entity_id`.
  expect(activity).toMatchObject({
    object_id: 'X',
    data: { exhibitorId: 'X', ...exhibitor, ...sponsorship },
  });
  expect(product).toMatchObject({ entity_id: 'X' });
  expect(product).not.toHaveProperty('sponsorshipLevelId');
});

test('each fact names its own event, and the attendee only if that event is open', async () => {
  await openEvent('E1', true);
  // Awaited, because opening E2 replaces the client and clears the base properties that this fact
  // still needs.
  await analytics.track(guideViewed, 'E1');
  await openEvent('E2', true);
  await analytics.track(guideViewed, 'E2');
  // E2's client is open now, and readAttendee() does not ask it about E1, so this record has no
  // attendee.
  await analytics.track({ id: 'my_schedule_viewed', duration: 1 }, 'E1');

  // Two records for each guide view and one for the schedule view make five.
  const facts = (await receive(5)).filter(({ type }) => type === 'tar_screen_viewed');
  expect(facts.map(({ event_id, attendee_id }) => [event_id, attendee_id])).toEqual(
    expect.arrayContaining([
      ['E1', 'ada-E1'],
      ['E2', 'ada-E2'],
      ['E1', null],
    ]),
  );
});

// Only undefined counts as missing, so null passes. Base properties do not make up for a missing
// attribute: they hold `entity_id: null`, yet the third row is refused. The last row passes
// because verifyFact() checks an activity's requirements only while an attendee is logged in.
test.each([
  { what: 'all required attributes', fact: { id: 'open_scanner', entity_id: 'S' }, isSent: true },
  { what: 'null for a required attribute', fact: { id: 'open_scanner', entity_id: null }, isSent: true },
  { what: 'a missing attribute', fact: { id: 'open_scanner' }, isSent: false },
  {
    what: 'an attribute that only the base properties have',
    fact: { id: 'profile_image_changed' },
    isSent: false,
  },
  { what: 'an unknown id', fact: { id: 'scanner_dropped', entity_id: 'S' }, isSent: false },
  { what: 'an activity, but no attendee', fact: { id: 'opened_social_link' }, isSent: true },
])('a fact with $what counts as sent: $isSent', async ({ fact, isSent }) => {
  await openEvent('E3', false);
  expect(await analytics.track(fact, 'E3')).toBe(isSent);
});

test("while an attendee is logged in, a fact without its activity's required attributes is not sent", async () => {
  // The table above shows this id being sent without any attributes while nobody is logged in, so
  // here it is the activity check that refuses it.
  const socialLink = { id: 'opened_social_link', exhibitorId: 'X', url: 'https://example.com' };
  await openEvent('E1', true);
  expect(await analytics.track(socialLink, 'E1')).toBe(false);
});

test('track() never throws', () => {
  const endless: Record<string, unknown> = { id: 'open_scanner' };
  // The fact contains itself, so turning it into JSON would throw.
  endless.entity_id = endless;
  for (const fact of [null, {}, { id: '' }, endless, { id: 'open_scanner', environment: 'nowhere' }]) {
    expect(() => track(fact as Fact)).not.toThrow();
  }
});
