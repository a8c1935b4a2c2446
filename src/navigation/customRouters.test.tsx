import { CommonActions, StackRouter } from '@react-navigation/native';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { setDefault } from '@/services/settings/configuration';
import { CustomStackRouter } from './customRouters';

const routeNames = [
  'EventGuide',
  'Messages',
  'GameCenter',
  'SessionDetail',
  'PreflightNavigator',
  'FadeInContent',
];
const options = { routeNames, routeParamList: { EventGuide: undefined }, routeGetIdList: {} };
const plain = StackRouter({});
const state = plain.getInitialState(options);
const { navigate, setParams } = CommonActions;

const linkToSession = navigate('PreflightNavigator', {
  screen: 'EventNavigator',
  params: { screen: 'Schedule', params: { screen: 'SessionDetail', params: { sessionId: 'S1' } } },
});

test.each([
  [{}, navigate('Messages'), ['Messages']],
  [{ allowedRoutes: ['messages'] }, navigate('Messages'), ['Messages']],
  [{ allowedRoutes: [] }, navigate('Messages'), 'refused'],
  [{ disabledRoutes: ['mess*'] }, navigate('Messages'), 'refused'],
  [{ disabledRoutes: ['games/:gameId'] }, navigate('GameCenter'), 'refused'],
  [{ disabledRoutes: ['(malformed'] }, navigate('Messages'), ['Messages']],
  [{ allowedRoutes: ['**'] }, navigate('SessionDetail', { sessionId: 'S1' }), 'refused'],
  [{ allowedRoutes: ['*'] }, navigate('SessionDetail', { sessionId: 'S1' }), ['SessionDetail']],
  [{ allowedRoutes: ['schedule/sessions/:sessionId'] }, linkToSession, ['PreflightNavigator']],
  [{ allowedRoutes: ['schedule/*'] }, linkToSession, 'refused'],
  [{ allowedRoutes: [] }, navigate('FadeInContent', { modalContent: {} }), ['FadeInContent']],
  [{ allowedRoutes: [] }, setParams({ title: 'Guide' }), []],
])('in a live preview limited to %j, the action %j results in %j', async (limits, action, expected) => {
  const preview = { sessionId: 'S1', plannerToken: 'T1', navigation: { path: 'guide', ...limits } };
  await setDefault('production', { eventPreviewParamsStr: JSON.stringify(preview) });
  const send = jest.spyOn(broadcaster, 'send').mockClear();

  const next = CustomStackRouter(plain).getStateForAction(state, action, options);

  expect(next === null).toBe(expected === 'refused');
  const announced = typeof expected === 'string' ? [] : expected;
  expect(send.mock.calls).toEqual(
    announced.map((routeName) => [broadcastEvents.NAVIGATING_TO_NEW_SCREEN, { routeName }]),
  );
});
