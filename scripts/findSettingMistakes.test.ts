/*
 * Tests which mistakes are found in the settings of a release, and how they are worded. Every case
 * starts from a complete set of valid settings and changes one of them, so that the expected
 * mistakes come from that change alone. The first case changes nothing, and proves that the set
 * itself is valid.
 */
import { findSettingMistakes } from './findSettingMistakes';

const HTTPS = 'a URL with https://, and without a slash at its end';

const services = {
  tarnel: 'https://api.example.com',
  login: 'https://login.example.com',
  attendeeWeb: 'https://www.example.com',
  gamification: 'https://api.example.com',
  discussions: 'https://discussions.example.com',
  couchbase: 'wss://sync.example.com',
  analytics: 'https://facts.example.com',
  graphql: 'https://graphql.example.com',
};

/**
 * Leaves out MIXPANEL_SERVER, which is optional: its format is checked only if it has a value.
 */
const release = {
  DEFAULT_VRASK_ENVIRONMENT: 'pr50',
  PR50_SERVICES: JSON.stringify(services),
  PR53_SERVICES: JSON.stringify(services),
  STREAM_CHAT_URL: 'https://chat.example.com',
  PUBNUB_ORIGIN: 'pubsub.example.com',
  SSO_REDIRECT_HOST: 'login.example.com',
  BRANCH_KEY: 'key_live_a',
  BRANCH_DOMAINS: 'a.app.link a-alternate.app.link',
};

// The tests run as in the build of a release. The original NODE_ENV is restored after each of
// them.
beforeEach(() => jest.replaceProperty(process.env, 'NODE_ENV', 'production'));
afterEach(() => jest.restoreAllMocks());

test.each([
  [{}, []],
  [{ SSO_REDIRECT_HOST: undefined }, ['SSO_REDIRECT_HOST is missing']],
  [
    {
      PR50_SERVICES: JSON.stringify({
        ...services,
        analytics: 'facts.example.com',
        couchbase: 'https://a.b',
      }),
    },
    [
      'PR50_SERVICES (couchbase) has to be a URL with wss://, and without a slash at its end',
      `PR50_SERVICES (analytics) has to be ${HTTPS}`,
    ],
  ],
  [{ STREAM_CHAT_URL: 'chat.example.com' }, [`STREAM_CHAT_URL has to be ${HTTPS}`]],
  [{ MIXPANEL_SERVER: 'api-eu.mixpanel.com' }, [`MIXPANEL_SERVER has to be ${HTTPS}`]],
  [{ PUBNUB_ORIGIN: 'https://a.b' }, ['PUBNUB_ORIGIN has to be a host name, without https://']],
  [
    { BRANCH_DOMAINS: 'a.b,c.d' },
    ['BRANCH_DOMAINS has to be host names without https://, separated by spaces'],
  ],
])('the settings of a release with %j have the mistakes %j', (changes, mistakes) => {
  // The order of the mistakes counts too. Replacing values in a spread object keeps the place of
  // their keys, so couchbase is still reported before analytics.
  expect(findSettingMistakes({ ...release, ...changes })).toEqual(mistakes);
});

test('settings that aren’t JSON are named', () => {
  // Broken JSON throws an error instead of adding to the list, and its message has to contain the
  // full name of the variable.
  expect(() => findSettingMistakes({ ...release, PR53_SERVICES: '{' })).toThrow('EXPO_PUBLIC_PR53_SERVICES');
});
