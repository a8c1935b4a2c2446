import { StackActions } from '@react-navigation/native';
import type { ScreenNavigation } from '@/components/navigationHooks';
import { getNestedScreenParams, showInEvent } from '@/navigation/actions/openEventScreen';
import { NavigationActions } from '@/navigation/navigationActions';
import type { EventKey, LoginParams, LoginType, RouteName, RouteParams } from '@/navigation/routeParams';
import { eventNavigator, loginNavigator } from '@/navigation/routes';
import { LOGIN_TYPE_MAGIC_LINK } from './endLoginSession';

type Step = 'LoginNameChallenge' | 'CustomTerms' | 'ExhibitorConsent' | 'LoginSuccess';

export type OpenStep = <Name extends Step>(name: Name, params: RouteParams[Name]) => void;

/** What a route's parameters say about the end of the login, to be handed from step to step. */
export const pickLoginParams = (params: LoginParams): LoginParams => ({
  redirect: params.redirect,
  loginSessionId: params.loginSessionId,
  forceCloseEvent: params.forceCloseEvent,
  delayUntilAttendeeData: params.delayUntilAttendeeData,
});

/** Leaves no way back to a step that is done. */
export const replaceStep =
  (navigation: ScreenNavigation): OpenStep =>
  (name, params) =>
    NavigationActions.resetStackAndNavigate(navigation)<Step>(name, params);

/** A magic link is followed outside its event, which has to be opened for the next step. */
export function decideNextNavigation(
  navigation: ScreenNavigation,
  loginType: LoginType,
  event: EventKey,
): OpenStep {
  if (loginType !== LOGIN_TYPE_MAGIC_LINK) return replaceStep(navigation);
  return (name, params) => {
    const step = getNestedScreenParams<Step>(name, params) as RouteParams['LoginNavigator'];
    // With the event's tabs beneath it, to which the login gives way in the end.
    showInEvent(event, { ...getNestedScreenParams(loginNavigator.name, step), initial: false });
  };
}

/** Takes the login away, whether or not the event's tabs lie beneath it. Other routes open in the home tab. */
export function openRedirect(
  navigation: ScreenNavigation,
  redirect: RouteName,
  { environment, eventId }: EventKey,
): void {
  const event = { eventId, environment };
  const inHomeTab = {
    screen: eventNavigator.screens.EventGuide.name,
    params: { screen: redirect, params: event, initial: false, pop: true },
  };
  navigation.dispatch(
    StackActions.popTo(eventNavigator.name, redirect === eventNavigator.name ? event : inHomeTab),
  );
}
