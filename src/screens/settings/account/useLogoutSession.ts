import { useApolloClient } from '@apollo/client/react';
import { useEventContext } from '@/database/eventContext';
import { useIsOffline } from '@/services/network';
import { logOut } from './logOut';

/** Returns a function that logs the attendee out of the open event. */
export function useLogoutSession(): () => Promise<void> {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const isOnline = !useIsOffline();
  return () => logOut({ client, environment, eventId, isOnline });
}
