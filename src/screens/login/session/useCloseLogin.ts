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

/** Tells the feature that has opened the login whether it succeeded. Its callbacks are called only once. */
function reportToCaller(loginSessionId: number, isSuccess: boolean): void {
  const { onLoginSuccess, onLoginDismiss } = getLoginCallbacksForId(loginSessionId);
  removeLoginCallbacksForId(loginSessionId);
  ((isSuccess && onLoginSuccess) || onLoginDismiss)?.();
}

/**
 * Returns a function that closes the login, and the event, too, if that requires a login. Only `true` as its argument
 * counts as a successful login, since buttons pass their press event.
 */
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
      // Reads the current navigation state, since the login flow may have replaced the caller's screen.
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

/**
 * Returns two handlers: `onClosePress` for the close button, and `onScreenClose` for a login that was declined or has
 * failed.
 */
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
