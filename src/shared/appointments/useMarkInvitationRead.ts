import { useApolloClient } from '@apollo/client/react';
import { useCallback } from 'react';
import { useEventContext } from '@/database/eventContext';
import { GET_ANNOUNCEMENTS_WITH_READ_FILTER } from '@/graphql/operations/userAnnouncements';
import { isInformationalApptAnnouncement } from '@/services/announcements/announcementChannels';
import { useIsOffline } from '@/services/network';
import { useMarkAsRead } from '../announcements/useMarkAsRead';

/** Takes an appointment's invitation from the announcements, which would go on asking for an answer. */
export function useMarkInvitationRead(attendeeId: string): (appointmentId: string) => Promise<void> {
  const client = useApolloClient();
  const { eventId } = useEventContext();
  const markAsRead = useMarkAsRead(attendeeId, useIsOffline());
  return useCallback(
    async (appointmentId) => {
      const { data } = await client.query({
        query: GET_ANNOUNCEMENTS_WITH_READ_FILTER,
        variables: { eventId, filters: { isRead: false } },
        fetchPolicy: 'no-cache',
      });
      const invitations = data?.event?.user?.announcements?.filter(
        ({ metadata }) =>
          metadata?.entity?.entityId === appointmentId && !isInformationalApptAnnouncement(metadata),
      );
      await markAsRead(invitations?.map(({ id }) => id) ?? []);
    },
    [client, eventId, markAsRead],
  );
}
