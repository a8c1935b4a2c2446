import { findFocusedRoute, getStateFromPath } from '@react-navigation/native';
import { linkingConfig } from './routes';

const open = (path: string) => {
  const names: string[] = [];
  let state = getStateFromPath(path, linkingConfig.config);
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
])('%s', (path, screens, params) => {
  expect(open(path)).toEqual([screens, params]);
});
