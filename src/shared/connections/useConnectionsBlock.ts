import { NetworkStatus } from '@apollo/client';
import { useMemo } from 'react';
import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { GET_ATTENDEES_ONLINE } from '@/graphql/operations/attendeeDirectory';
import type { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';
import { NavigationActions } from '@/navigation/navigationActions';
import type { ResultOf } from '@/services/gql';
import { useAppointment } from '../appointments/useAppointment';
import { tryFetch } from '../refetch/tryFetch';
import { CONNECTED_CRITERIA, type ConnectionListItem, PENDING_CRITERIA } from './connectionLists';
import { useAttendeeConnections } from './useAttendeeConnections';

type EventRecord = NonNullable<ResultOf<typeof GET_USER_WITH_APP_CONFIG>['event']>;

interface CommunityEvent {
  accounts?: EventRecord['accounts'];
  user?: { attendeeId?: string | null } | null;
  appConfig?: Pick<NonNullable<EventRecord['appConfig']>, 'features'> | null;
}

const factOrigin = 'Community';

/** Returns the user's invitations and connections for the community page, with the handlers of their cards. */
export function useConnectionsBlock(event: CommunityEvent | null | undefined) {
  const { eventId } = useEventContext();
  const attendeeId = event?.user?.attendeeId;
  const features = event?.appConfig?.features;
  const connectionsEnabled = !!features?.ATTENDEE_CONNECTIONS?.isEnabled;
  const skip = !attendeeId || !connectionsEnabled;

  const pending = useAttendeeConnections({ criteria: PENDING_CRITERIA, skip, factOrigin });
  const connected = useAttendeeConnections({ criteria: CONNECTED_CRITERIA, skip });
  const attendeeIds = [...connected.connectionsData, ...pending.connectionsData].map(({ id }) => id);
  // Without ids as criteria, the service would return attendees with whom the user has no connection.
  const hasRecords = !skip && attendeeIds.length > 0;
  const records = useQuery(GET_ATTENDEES_ONLINE, {
    variables: { criteria: { attendeeIds } },
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
    skip: !hasRecords,
  });

  // Accepting an invitation changes the ids. Until the new result arrives, the previous one still has the attendees'
  // data.
  const attendees = (records.data ?? records.previousData)?.searchAttendees?.data;
  const lists = useMemo(() => {
    const withAttendee = (item: ConnectionListItem) => ({
      ...item,
      attendee: attendees?.find(({ id }) => id === item.id),
    });
    return {
      connections: connected.connectionsData.map(withAttendee),
      pendingConnections: pending.connectionsData.map(withAttendee),
    };
  }, [attendees, connected.connectionsData, pending.connectionsData]);

  const appointments = useAppointment(!!attendeeId, (id, connectedAttendeeId) => {
    const accountMappingId = event?.accounts?.[0]?.mappingId ?? null;
    track({ id, attendeeId: attendeeId ?? null, accountMappingId, data: { connectedAttendeeId } }, eventId);
  });

  return {
    connectionOptions: {
      ...lists,
      connectionsEnabled,
      isUnread: connected.isUnread,
      appointmentEnabled: appointments.appointmentEnabled && !!features?.APPOINTMENTS?.isEnabled,
      messageEnabled: !!features?.MESSAGING?.isEnabled,
      onViewAttendeePress: (id: string) => NavigationActions.openAttendeeDetail(eventId, id),
      onAcceptPress: pending.onAcceptInvitation,
      onIgnorePress: pending.onIgnoreInvitation,
      buttonActions: {
        onPressAppointment: (id: string) => appointments.onPressAppointment(id, factOrigin),
        onPressMessage: (attendee: { id: string }) =>
          NavigationActions.openMessage(eventId, { attendee, attendeeIsVisible: true, factOrigin }),
      },
    },
    connectionsLoading:
      [pending, connected].some((list) => list.connectionsNetworkStatus === NetworkStatus.loading) ||
      (records.loading && !attendees),
    refetchConnections(): void {
      if (skip) return;
      tryFetch(pending.refetchConnectionsData);
      tryFetch(connected.refetchConnectionsData);
      if (hasRecords) tryFetch(records.refetch);
    },
  };
}
