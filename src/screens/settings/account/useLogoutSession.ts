import { useApolloClient } from '@apollo/client/react';
import { useEventContext } from '@/database/eventContext';
import { useUserInfo } from '@/shared/useUserInfo';
import { logOut } from './logOut';

export function useLogoutSession(): () => Promise<void> {
  const client = useApolloClient();
  const { environment, eventId } = useEventContext();
  const { attendeeId } = useUserInfo();
  return () => logOut(client, { environment, eventId, attendeeId: attendeeId ?? '' });
}
