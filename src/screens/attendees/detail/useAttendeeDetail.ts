import { NetworkStatus } from '@apollo/client';
import { useEventContext } from '@/database/eventContext';
import { useQuery } from '@/graphql/client';
import { ATTENDEE_FRAGMENT } from '@/graphql/operations/attendeeProfiles';
import { useLocale } from '@/localization/LocaleContext';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { usePlexaConfig } from '@/shared/event/usePlexaConfig';
import { isCurrentUserVisible } from '@/shared/people/attendeeProfile';
import { useAttendeeRecommendations } from '@/shared/people/useAttendeeRecommendations';
import { useRefetch } from '@/shared/refetch/useRefetch';
import { useLogError } from '@/shared/tracking/useLogError';
import { useConnectionsOf } from '../connections/useConnectionsOf';

const GET_EVENT_CONFIG = localGql(`
  query getEventConfig($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      appConfig @client { id settings features webConfig }
    }
  }
`);

const GET_ATTENDEE_DETAIL = localGql(
  `
  query getAttendeeDetail($eventId: ID!, $attendeeId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      id
      appointmentEvent @client { id }
      attendee(id: $attendeeId, locale: $locale) @client {
        ...AttendeeFields
      }
    }
  }
`,
  [ATTENDEE_FRAGMENT],
);

export const logger = new Logger('AttendeeDetailScreen');

/** Returns an attendee's profile and connections, and which actions the event allows. */
export function useAttendeeDetail(attendeeId: string) {
  const { eventId } = useEventContext();
  const { locale } = useLocale();
  const { isPlexaWebEnabled } = usePlexaConfig(eventId);
  const config = useQuery(GET_EVENT_CONFIG, { variables: { eventId } });
  const { features, settings, webConfig } = config.data?.event?.appConfig ?? {};
  const areConnectionsOn = Boolean(features?.ATTENDEE_CONNECTIONS?.isEnabled);
  const detail = useQuery(GET_ATTENDEE_DETAIL, {
    variables: { eventId, attendeeId, locale },
    fetchPolicy: 'cache-and-network',
    skip: !attendeeId,
  });
  const connections = useConnectionsOf(areConnectionsOn ? attendeeId : undefined);
  const recommendations = useAttendeeRecommendations(eventId, 'cache-first');
  useLogError(logger, 'Error loading app config', config.error);
  useLogError(logger, 'Error loading attendee connections', connections.error);
  useLogError(logger, 'Error loading attendee detail', detail.error);

  /** Loads the data again. Never rejects, since each query returns its own error. */
  const refresh = () =>
    Promise.allSettled(attendeeId ? [detail.refetch(), areConnectionsOn && connections.refetch()] : []);
  const refreshAll = () => Promise.allSettled([refresh(), recommendations.refetchRecommendations()]);
  useRefetch(refreshAll, detail.loading || connections.loading || recommendations.queryLoading);

  const { attendee, appointmentEvent } = detail.data?.event ?? {};
  return {
    attendee,
    isLoading:
      [config, detail, connections].some(({ networkStatus }) => networkStatus === NetworkStatus.loading) ||
      recommendations.recommendationsNetworkStatus === NetworkStatus.loading ||
      (detail.loading && !attendee),
    hasFailed: Boolean(detail.error) && !attendee,
    refresh,
    refreshAll,
    isVisible: isCurrentUserVisible(attendee?.profileVisibility, settings?.defaultProfileVisibility === true),
    isRecommended: recommendations.attendeeRecommendations.some(({ id }) => id === attendeeId),
    canMeet:
      Boolean(features?.APPOINTMENTS?.isEnabled && attendee?.canMeet && appointmentEvent?.id) &&
      isPlexaWebEnabled,
    isMessagingEnabled: Boolean(features?.MESSAGING?.isEnabled),
    areConnectionsOn,
    connections: connections.data?.searchAttendeeMutualConnections,
    eventImageUrl: settings?.eventImageUrl,
    logoImageUrl: webConfig?.logoImageOptimized,
  };
}

export type AttendeeDetail = ReturnType<typeof useAttendeeDetail>;
