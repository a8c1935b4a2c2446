import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef } from 'react';
import { track } from '@/account/analytics';
import { useNavigationRef } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { getEventAccess } from '@/graphql/eventAccess';
import { NavigationActions } from '@/navigation/navigationActions';
import type { LoginParams, LoginType } from '@/navigation/routeParams';
import { Logger } from '@/services/logging/logger';
import { deleteAnonymousDrafts } from '@/shared/drafts/useDraft';
import { getLoginCallbacksForId, removeLoginCallbacksForId } from '@/shared/links/loginCallbackRegistry';
import { LOGIN_TYPE_MAGIC_LINK } from './endLoginSession';
import { openRedirect } from './loginNavigation';

const logger = new Logger('useCloseLogin');

/** Tells the feature that sent somebody to log in, once, how it ended. */
function reportToCaller(loginSessionId: number, isSuccess: boolean): void {
  const { onLoginSuccess, onLoginDismiss } = getLoginCallbacksForId(loginSessionId);
  removeLoginCallbacksForId(loginSessionId);
  ((isSuccess && onLoginSuccess) || onLoginDismiss)?.();
}

/** Closes the login, and with it an event that is not for visitors. Only `true` counts as success. */
export function useCloseLogin(loginSessionId?: number, forceCloseEvent = false) {
  const client = useApolloClient();
  const navigation = useNavigationRef();
  const { environment, eventId } = useEventContext();
  const isClosing = useRef(false);

  return useCallback(
    async (success?: unknown): Promise<void> => {
      if (isClosing.current) return;
      isClosing.current = true;
      deleteAnonymousDrafts({ eventId });
      track({ id: 'login_dismissed', event_id: eventId, environment }, eventId);
      const access = forceCloseEvent
        ? undefined
        : await getEventAccess(client, environment, eventId).catch((error) => {
            logger.error('Could not get eventAccessInfo', error);
          });
      // The stack as it is now: the flow may have replaced the caller's screen.
      if (access?.allowAccess) NavigationActions.dismissModal(navigation.current.getState().index === 0);
      else NavigationActions.exitEvent();
      if (loginSessionId !== undefined) reportToCaller(loginSessionId, success === true);
      isClosing.current = false;
    },
    [client, navigation, environment, eventId, loginSessionId, forceCloseEvent],
  );
}

interface Cancellation extends LoginParams {
  loginType?: LoginType;
  onDecline?: () => void;
}

/** `onClosePress` is for the close button, `onScreenClose` for a login that goes no further. */
export function useScreenCancel({ redirect, loginSessionId, forceCloseEvent, ...step }: Cancellation) {
  const navigation = useNavigationRef();
  const event = useEventContext();
  const onClosePress = useCloseLogin(loginSessionId, forceCloseEvent);

  function onScreenClose(): void {
    deleteAnonymousDrafts(event);
    if (redirect) openRedirect(navigation.current, redirect, event);
    else if (step.loginType === LOGIN_TYPE_MAGIC_LINK) {
      step.onDecline?.();
      NavigationActions.exitEvent();
    } else void onClosePress();
  }

  return { onScreenClose, onClosePress };
}
