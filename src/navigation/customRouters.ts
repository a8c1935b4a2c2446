import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import { isGateOpenForAction } from './routeGate';
import { getActiveRouteName } from './stateUtils';

/**
 * Returns the router's `getStateForAction` with two additions: the route gate can refuse the action, and each new
 * screen is broadcast.
 */
function gatedRouter<State extends NavigationState, Action extends NavigationAction>(
  router: Router<State, Action>,
): Pick<Router<State, Action>, 'getStateForAction'> {
  return {
    getStateForAction(state, action, options) {
      const next = router.getStateForAction(state, action, options);
      if (!next || !isGateOpenForAction(action, next)) return null;
      // React Navigation 7 also calls this function for `canGoBack`, which only tries an action. `routeParamList` is
      // then empty.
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
