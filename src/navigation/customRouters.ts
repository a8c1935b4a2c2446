import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { isGateOpenForAction } from './routeGate';
import { getActiveRouteName } from './stateUtils';

/** Makes a navigator's router ask the route gate before each action, and announce each new screen. */
function gatedRouter<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Pick<Router<State, Action>, 'getStateForAction'> {
  return {
    getStateForAction(state, action, options) {
      const next = router.getStateForAction(state, action, options);
      if (!next || !isGateOpenForAction(action, next)) return null;
      // `canGoBack` tries the action without going anywhere, and hands over no routes' parameters for that.
      const isTrial = Object.keys(options.routeParamList).length === 0;
      const routeName = getActiveRouteName(next);
      if (!isTrial && routeName !== getActiveRouteName(state)) {
        broadcaster.send(broadcastEvents.NAVIGATING_TO_NEW_SCREEN, { routeName });
      }
      return next;
    },
  };
}

export { gatedRouter as CustomStackRouter, gatedRouter as CustomTabRouter };
