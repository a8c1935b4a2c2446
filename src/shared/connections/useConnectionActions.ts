import { useApolloClient } from '@apollo/client/react';
import { type ConnectionToast, TOAST_TYPES } from '@/components/constants';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';
import { NavigationActions } from '@/navigation/navigationActions';
import type { Logger } from '@/services/logging/logger';
import { isCurrentUserVisible } from '../people/attendeeProfile';
import { useUserInfo } from '../people/useUserInfo';
import { addUserToConnectionsOf } from './connectionCache';
import { type OtherAttendee, useConnectionRequests } from './useConnectionRequests';

interface Options {
  factOrigin: string;
  logger: Logger;
  setConnectionToast: (toast: ConnectionToast) => void;
  /** Called after the user has accepted, ignored or cancelled an invitation, or removed a connection. */
  didUpdateConnectionCallback?: (didUpdate: boolean) => void;
}

/**
 * Returns the handlers with which a screen's buttons change the connection with an attendee. Failures are shown by
 * `setConnectionToast`.
 */
export function useConnectionActions(options: Options) {
  const { factOrigin, logger, setConnectionToast, didUpdateConnectionCallback } = options;
  const { cache } = useApolloClient();
  const { eventId } = useEventContext();
  const { profile } = useUserInfo();
  const { data } = useQuery(GET_USER_WITH_APP_CONFIG, { variables: { eventId } });
  const requests = useConnectionRequests(factOrigin);

  const { profileVisibility } = profile;
  const isVisibleByDefault = data?.event?.appConfig?.settings?.defaultProfileVisibility === true;
  const isHidden =
    typeof profileVisibility === 'number' && !isCurrentUserVisible(profileVisibility, isVisibleByDefault);

  async function settle<Result>(
    request: Promise<Result>,
    failure: ConnectionToast['type'],
  ): Promise<Result | false> {
    try {
      return await request;
    } catch (error) {
      setConnectionToast({ type: failure, visible: true });
      logger.error('Error updating connection status', error);
      return false;
    }
  }

  return {
    /** Sends an invitation. A user whose profile is hidden is first asked to make it visible. */
    async sendInvitation(other: OtherAttendee): Promise<void> {
      if (isHidden) return NavigationActions.openConnectionVisibility(other, setConnectionToast);
      const outcome = await settle(requests.invite(other), TOAST_TYPES.CONNECT_ERROR);
      if (outcome) setConnectionToast({ type: outcome, visible: true });
    },

    async acceptInvitation(other: OtherAttendee): Promise<void> {
      if (!(await settle(requests.accept(other), TOAST_TYPES.CONNECT_ERROR))) return;
      addUserToConnectionsOf(cache, other.id, profile);
      didUpdateConnectionCallback?.(true);
    },

    async ignoreInvitation(other: OtherAttendee): Promise<void> {
      if (await settle(requests.decline(other), TOAST_TYPES.DISMISS_ERROR))
        didUpdateConnectionCallback?.(true);
    },

    /** Withdraws an invitation, unless the other attendee was faster: see `cancel` in `useConnectionRequests`. */
    async cancelInvitation(other: OtherAttendee): Promise<void> {
      const outcome = await settle(requests.cancel(other), TOAST_TYPES.DISMISS_ERROR);
      if (!outcome) return;
      if (outcome === TOAST_TYPES.CONNECT_ACCEPTED) addUserToConnectionsOf(cache, other.id, profile);
      if (outcome !== true) setConnectionToast({ type: outcome, visible: true });
      didUpdateConnectionCallback?.(true);
    },

    async removeConnection(other: OtherAttendee): Promise<void> {
      if (await settle(requests.remove(other), TOAST_TYPES.DISMISS_ERROR))
        didUpdateConnectionCallback?.(true);
    },
  };
}
