import { findFocusedRoute } from '@react-navigation/native';
import { linkingConfig } from './linkingConfig';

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
  ['eventdiscovery/moved', 'EventSearchNavigator EventDiscoveryNavigator EventMovedApps', {}],
  ['eventdiscovery/E1', 'EventSearchNavigator EventDiscoveryNavigator EventAccessCode', { eventId: 'E1' }],
  ['production/events/E1/login', 'PreflightNavigator LoginNavigator LoginNameChallenge', {}],
  ['production/events/E1/guide', 'PreflightNavigator EventNavigator EventGuide', {}],
  [
    'production/events/E1/schedule/sessions/S1',
    'PreflightNavigator EventNavigator Schedule Schedule+SessionDetail',
    { sessionId: 'S1' },
  ],
  [
    'production/events/E1/guide/games/G1/achievements/A1',
    'PreflightNavigator EventNavigator EventGuide EventGuide+AchievementDetail',
    { gameId: 'G1', achievementId: 'A1' },
  ],
  [
    'devtools/token/E1/production',
    'DevToolsNavigator AccessTokenDetail',
    { eventId: 'E1', environment: 'production' },
  ],
  ['auth/expired', 'EventSearchNavigator MagicLinkNavigator MagicLinkExpired', {}],
  [
    'devtools/devtools/databases/D1/couchbase-docs',
    'DevToolsNavigator CouchbaseDocsListScreen',
    { database: 'D1' },
  ],
  [
    'production/events/E1/me/badge/false',
    'PreflightNavigator EventNavigator Me MeScreen+DigitalBadge',
    { hideInfo: 'false' },
  ],
  [
    'production/events/E1/login/code?redirectUrl=https://foreign.example',
    'PreflightNavigator LoginNavigator LoginCodeChallenge',
    {},
  ],
  ['eventdiscovery/%E0%A4%A', '', {}],
])('%s', (path, screens, params) => {
  expect(open(path)).toEqual([screens, params]);
});

test("a screen's address holds only the parameters of its path", () => {
  const code = { name: 'LoginCodeChallenge', params: { codeVerifier: 'secret' } };
  const login = { name: 'LoginNavigator', state: { routes: [code] } };
  const params = { environment: 'production', eventId: 'E1' };
  const state = { routes: [{ name: 'PreflightNavigator', params, state: { routes: [login] } }] };
  expect(linkingConfig.getPathFromState(state, linkingConfig.config)).toBe(
    '/production/events/E1/login/code',
  );
});
