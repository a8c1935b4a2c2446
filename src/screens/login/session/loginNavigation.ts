import { StackActions } from '@react-navigation/native';
import type { ScreenNavigation } from '@/components/navigationHooks';
import { getNestedScreenParams, showInEvent } from '@/navigation/actions/openEventScreen';
import { NavigationActions } from '@/navigation/navigationActions';
import type { LoginParams, LoginType, RouteName, RouteParams } from '@/navigation/routeParams';
import { eventNavigator, loginNavigator } from '@/navigation/routes';
import type { EventKey } from '@/services/eventKey';
import { LOGIN_TYPE_MAGIC_LINK } from './endLoginSession';

type Step = 'LoginNameChallenge' | 'CustomTerms' | 'ExhibitorConsent' | 'LoginSuccess';

export type OpenStep = <Name extends Step>(name: Name, params: RouteParams[Name]) => void;

/** Returns those route params that say what happens after the login. Each step passes them on to the next. */
export const pickLoginParams = (params: LoginParams): LoginParams => ({
  redirect: params.redirect,
  loginSessionId: params.loginSessionId,
  forceCloseEvent: params.forceCloseEvent,
  delayUntilAttendeeData: params.delayUntilAttendeeData,
});

/**
 * Returns a function that opens the next step and removes the previous ones, so that the user can't go back to them.
 */
export const replaceStep =
  (navigation: ScreenNavigation): OpenStep =>
  (name, params) =>
    NavigationActions.resetStackAndNavigate(navigation)<Step>(name, params);

/**
 * Returns the function that opens the next login step. Magic links are handled outside of the event, so their next step
 * opens the event, too.
 */
export function decideNextNavigation(
  navigation: ScreenNavigation,
  loginType: LoginType,
  event: EventKey,
): OpenStep {
  if (loginType !== LOGIN_TYPE_MAGIC_LINK) return replaceStep(navigation);
  return (name, params) => {
    const step = getNestedScreenParams<Step>(name, params) as RouteParams['LoginNavigator'];
    // `initial: false` puts the event's tabs below the login, so that they appear when the login closes.
    showInEvent(event, { ...getNestedScreenParams(loginNavigator.name, step), initial: false });
  };
}

/**
 * Closes the login and opens `redirect`, which is either the event itself or a screen in its home tab. Works whether or
 * not the event's tabs are below the login.
 */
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
