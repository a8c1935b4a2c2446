import { useEffect, useRef } from 'react';
import { AuthManager } from '@/account/authManager';
import { useNavigationChildRouteName } from '@/components/navigationAccessors';
import { useEventContext } from '@/database/eventContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { eventNavigator } from '@/navigation/routes';
import { eventStateErrorCodes } from '@/replication/eventState';
import { getEventStateMachine } from '@/replication/eventStateMachine';
import { isLoginWanted } from './launchError';

/** Opens the login over the event's screens, once each time that the event asks for one. */
export function LoginGuide() {
  const { environment, eventId } = useEventContext();
  const isInEvent = useNavigationChildRouteName() === eventNavigator.name;
  const latest = useRef(isInEvent);
  latest.current = isInEvent;
  const isClosedToVisitors = useRef(false);

  // The phone's back button takes the login away without leaving the event, as its close button would.
  useEffect(() => {
    if (!isInEvent || !isClosedToVisitors.current) return;
    if (!AuthManager.getInstance().isLoggedInAsAttendee(eventId)) NavigationActions.exitEvent();
  }, [isInEvent, eventId]);

  useEffect(() => {
    const machine = getEventStateMachine(eventId);
    // An error may be gone again before anything is drawn.
    const openLogin = () => {
      const { error } = machine.data;
      if (!machine.getStatusCheck('isError') || !isLoginWanted(error) || !latest.current) return;
      isClosedToVisitors.current = error?.info.requiresLogin ?? false;
      NavigationActions.openLogin(environment, eventId, {
        redirect: eventNavigator.name,
        forceCloseEvent: error?.info.requiresLogin,
        hasTimedOut: error?.code === eventStateErrorCodes.AUTHENTICATION_TIMEOUT,
      });
    };
    openLogin();
    return machine.subscribe({ onStateChange: openLogin });
  }, [environment, eventId]);

  return null;
}
