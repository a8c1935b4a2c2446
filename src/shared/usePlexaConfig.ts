import { useMemo } from 'react';
import { AuthManager } from '@/account/authManager';
import { useQuery } from '@/graphql/client';
import { GET_PLEXA_CONFIG } from '@/graphql/operations/operationsIndex';

/** Whether the event has its attendee web product, and what that allows. Only attendees can know. */
export function usePlexaConfig(eventId: string) {
  const { data } = useQuery(GET_PLEXA_CONFIG, {
    fetchPolicy: 'cache-and-network',
    skip: !AuthManager.getInstance().isLoggedInAsAttendee(eventId),
  });
  const { webPublishDetails, securitySettings } = data?.getPlexaConfig ?? {};
  const isPlexaWebEnabled = Boolean(webPublishDetails?.publishedDate);
  const documentSharingEnabled = securitySettings?.documentSharingEnabled;
  return useMemo(
    () => ({ isPlexaWebEnabled, documentSharingEnabled }),
    [isPlexaWebEnabled, documentSharingEnabled],
  );
}
