import { findFocusedRoute } from '@react-navigation/native';
import { isSafeLink } from '@/components/links/openLink';
import { expo } from '../../app.json';
import { linkingConfig } from './linkingConfig';
import { URL_PREFIX } from './routes';

const open = (path: string) => {
  const names: string[] = [];
  let state = linkingConfig.getStateFromPath(path, linkingConfig.config);
  const focused = state && findFocusedRoute(state);
  while (state) {
    const route = state.routes[state.routes.length - 1];
    if (route) names.push(state.routes.map(({ name }) => name).join('+'));
    state = route?.state;
  }
  return [names.join(' '), focused?.params ?? {}];
};

test.each([
  ['eventdiscovery/events', 'EventSearchNavigator EventDiscoveryNavigator Events', {}],
  ['eventdiscovery/moved', 'EventSearchNavigator EventDiscoveryNavigator Events+EventMovedApps', {}],
  [
    'eventdiscovery/E1',
    'EventSearchNavigator EventDiscoveryNavigator Events+EventAccessCode',
    { eventId: 'E1' },
  ],
  [
    'production/events/E1/login',
    'EventSearchNavigator+PreflightNavigator EventNavigator+LoginNavigator LoginNameChallenge',
    {},
  ],
  ['production/events/E1/guide', 'EventSearchNavigator+PreflightNavigator EventNavigator EventGuide', {}],
  [
    'production/events/E1/schedule/sessions/S1',
    'EventSearchNavigator+PreflightNavigator EventNavigator Schedule Schedule+SessionDetail',
    { sessionId: 'S1' },
  ],
  [
    'production/events/E1/guide/games/G1/achievements/A1',
    'EventSearchNavigator+PreflightNavigator EventNavigator EventGuide EventGuide+AchievementDetail',
    { gameId: 'G1', achievementId: 'A1' },
  ],
  [
    'devtools/token/E1/production',
    'EventSearchNavigator+DevToolsNavigator Home+AccessTokenDetail',
    { eventId: 'E1', environment: 'production' },
  ],
  ['auth/expired', 'EventSearchNavigator EventDiscoveryNavigator+MagicLinkNavigator MagicLinkExpired', {}],
  [
    'devtools/devtools/databases/D1/couchbase-docs',
    'EventSearchNavigator+DevToolsNavigator Home+CouchbaseDocsListScreen',
    { database: 'D1' },
  ],
  [
    'production/events/E1/me/badge/false',
    'EventSearchNavigator+PreflightNavigator EventNavigator Me MeScreen+DigitalBadge',
    { hideInfo: 'false' },
  ],
  [
    'production/events/E1/login/code?redirectUrl=https://foreign.example',
    'EventSearchNavigator+PreflightNavigator EventNavigator+LoginNavigator LoginCodeChallenge',
    {},
  ],
  ['eventdiscovery/%E0%A4%A', '', {}],
])('the path %s opens the right screens', (path, screens, params) => {
  expect(open(path)).toEqual([screens, params]);
});

test("a screen's URL contains only the parameters of its path", () => {
  const code = { name: 'LoginCodeChallenge', params: { codeVerifier: 'secret' } };
  const login = { name: 'LoginNavigator', state: { routes: [code] } };
  const params = { environment: 'production', eventId: 'E1' };
  const state = { routes: [{ name: 'PreflightNavigator', params, state: { routes: [login] } }] };
  expect(linkingConfig.getPathFromState(state, linkingConfig.config)).toBe(
    '/production/events/E1/login/code',
  );
});

test.each([
  ['GameCenter', {}, 'games'],
  ['AboutGame', {}, 'games/about'],
  ['AchievementDetail', { achievementId: 'A1' }, 'games/achievements/A1'],
  ['DigitalBadge', {}, 'badge'],
])('the URL of %s leads back to it without optional parameters', (name, params, path) => {
  const tab = { name: 'EventGuide', state: { routes: [{ name, params: { ...params, backToHome: true } }] } };
  const event = { name: 'EventNavigator', state: { routes: [tab] } };
  const opened = { environment: 'production', eventId: 'E1' };
  const state = { routes: [{ name: 'PreflightNavigator', params: opened, state: { routes: [event] } }] };
  const url = linkingConfig.getPathFromState(state, linkingConfig.config);
  expect(url).toBe(`/production/events/E1/guide/${path}`);
  expect(open(url)).toEqual([expect.stringMatching(new RegExp(`\\b${name}$`)), params]);
});

test('URL_PREFIX and isSafeLink use the scheme that app.json registers', () => {
  const prefix = `${expo.scheme}://`;
  expect({ URL_PREFIX, isSafeLink: isSafeLink(prefix) }).toEqual({ URL_PREFIX: prefix, isSafeLink: true });
});
