/*
 * Checks how launch options and build settings turn into the configuration that the app reads.
 * Most tests call `setDefault` and then look at the result through `getSystemConfig`, `getConfig`
 * or `isAppInLivePreview`. The chosen configuration is module state that lasts from one test to
 * the next, so each test that depends on it sets it first. The last two tests check the rules for
 * service URLs with settings passed in directly.
 */
import { buildSettings } from '@/platform/shell/buildSettings';
import { type LogEntry, setLogClient } from '../logging/logger';
import { getConfig, getSystemConfig, isAppInLivePreview, setDefault } from './configuration';
import { findMissingSettings, getSandboxUrl } from './serviceUrls';

/**
 * Builds the parameters as the JSON string in which a launch option carries them. An empty path
 * makes them incomplete.
 */
const preview = (path: string) =>
  JSON.stringify({
    sessionId: 'S1',
    plannerToken: 'planner-secret',
    navigation: { path, allowedRoutes: ['a'] },
  });

test('launch options apply to the chosen environment and to all others', async () => {
  await setDefault('production-eu', { isAppium: true, isAppetize: true, enableDatadog: true });

  // The chosen environment has the options itself. `getConfig` copies them onto the record of
  // another one, here the record found under 'P2', whose environment is 'production'.
  expect(getSystemConfig()).toMatchObject({ environment: 'production-eu', testAutomationEnabled: true });
  // The launch option enables monitoring only if the build allows it.
  expect(getConfig('P2')).toMatchObject({
    environment: 'production',
    testAutomationEnabled: true,
    isAppetize: true,
    datadogEnabled: false,
  });
  expect(isAppInLivePreview()).toBe(false);
});

// 'constructor' is a property that plain objects inherit. `findRecord` accepts own properties
// alone, so the name is refused like any unknown one.
test.each(['staging', 'constructor'])(
  'an environment that is not configured, such as %s, throws an error',
  async (name) => {
    const message = `Could not get config for environment ${name}. Please make sure the config is included.`;
    expect(() => getConfig(name)).toThrow(message);
    await expect(setDefault(name)).rejects.toThrow(message);
  },
);

// Paths that start with "events/" get an environment in front, other paths stay as they are. The
// prefix comes from `configEnvironment`, not from the environment passed to `setDefault`, and
// falls back to the default environment.
test.each([
  ['events/123/guide', 'production-eu', 'production-eu/events/123/guide'],
  ['events/123/guide', undefined, 'production/events/123/guide'],
  ['settings', 'production-eu', 'settings'],
])('a live preview of %s in %s opens %s', async (path, configEnvironment, opened) => {
  await setDefault('production', { configEnvironment, eventPreviewParamsStr: preview(path) });

  expect(isAppInLivePreview()).toBe(true);
  expect(getSystemConfig().eventPreviewParams).toEqual({
    sessionId: 'S1',
    plannerToken: 'planner-secret',
    navigation: { path: opened, allowedRoutes: ['a'] },
  });
});

test('a live preview with missing parameters is ignored, and its token is not logged', async () => {
  const entries: LogEntry[] = [];
  setLogClient({ log: (entry) => entries.push(entry) });
  await setDefault('production', { eventPreviewParamsStr: preview('') });
  // Copies the result that `setDefault` has parsed instead of parsing again, so the problem is
  // still logged just once.
  getConfig('production');

  expect(isAppInLivePreview()).toBe(false);
  expect(entries).toHaveLength(1);
  // The outer array holds the logger's extra arguments, the inner one the names of the missing
  // parameters. The token was present in the input, so logging the parameters themselves would
  // show it here.
  expect(entries[0]?.details).toEqual([['navigation.path']]);
});

test('a release build needs the URLs of all services, or that of a sandbox', () => {
  const { NODE_ENV } = process.env;
  // Takes the sandbox URL out, since its presence alone satisfies the check, as the second
  // expectation shows.
  const { SANDBOX_URL, ...release } = buildSettings;
  Object.assign(process.env, { NODE_ENV: 'production' });
  try {
    // The first setting has a URL for `tarnel`, so the other seven services are listed. The second
    // is absent, so all eight are.
    expect(
      findMissingSettings({ ...release, PR50_SERVICES: '{"tarnel":"https://api.example.com"}' }),
    ).toEqual([
      'PR50_SERVICES (login, attendeeWeb, gamification, discussions, couchbase, analytics, graphql)',
      'PR53_SERVICES (tarnel, login, attendeeWeb, gamification, discussions, couchbase, analytics, graphql)',
      'STREAM_CHAT_URL',
      'PUBNUB_ORIGIN',
    ]);
    expect(findMissingSettings({ ...release, SANDBOX_URL })).toEqual([]);
  } finally {
    // Restored in `finally`, because a failed expectation would otherwise leave the following
    // tests running as a release build.
    Object.assign(process.env, { NODE_ENV });
  }
});

test('a development build uses the real services only if a setting of its own asks for them', () => {
  const release = { PR50_SERVICES: '{"tarnel":"https://api.example.com"}' };
  // Having service URLs isn't enough to leave the sandbox: the local address is still returned.
  expect(getSandboxUrl(release)).toBe('http://localhost:4100');
  // Undefined means that no sandbox is used.
  expect(getSandboxUrl({ ...release, USE_REAL_SERVICES: 'true' })).toBeUndefined();
});
