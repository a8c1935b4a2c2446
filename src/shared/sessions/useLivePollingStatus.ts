/*
 * Decides whether a session offers its polls, and opens them on a press. A first query reads the
 * event's features and the user's attendee id from local state. Only if live polling is switched
 * on there does the second query ask for the session's polls.
 */
import { track } from '@/account/analytics';
import { useQuery } from '@/graphql/client';
import { EVENT_FEATURES_FRAGMENT } from '@/graphql/operations/eventSettings';
import { GET_ASSIGNED_POLLS } from '@/graphql/operations/polls';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { localGql } from '@/services/gql';
import { useRefetch } from '../refetch/useRefetch';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';

const GET_POLLING_FEATURE = localGql(
  `
  query getPollingFeature($eventId: ID!) {
    event(eventId: $eventId) @client {
      id
      eventFeatures @client { ...EventFeaturesFields }
      user @client { id attendeeId }
    }
  }
`,
  [EVENT_FEATURES_FRAGMENT],
);

export interface LivePollingEntry {
  isEnabled: boolean;
  onPress: () => void;
}

/** Returns the entry to a session's polls. */
export function useLivePollingStatus(eventId: string, sessionId: string, skip = false): LivePollingEntry {
  const { locale } = useLocale();
  const event = useQuery(GET_POLLING_FEATURE, { variables: { eventId }, skip }).data?.event;
  const hasFeature = !skip && Boolean(event?.eventFeatures?.mobileApp?.livePolling);
  // Polls from the cache show at once, while the network is still asked for newer ones.
  const { data, error, refetch } = useQuery(GET_ASSIGNED_POLLS, {
    variables: { eventId, sessionId, locale },
    fetchPolicy: 'cache-and-network',
    skip: !hasFeature,
  });
  useRefetch(refetch, !hasFeature);
  useRetryAfterFailure(error, refetch);
  const attendeeId = event?.user.attendeeId ?? null;
  // While `data` is undefined, the entry stays disabled. An empty list disables it too, but a
  // result without a list enables it, since `undefined !== 0`.
  return {
    isEnabled: hasFeature && data !== undefined && data.polls?.length !== 0,
    onPress() {
      track({ id: 'open_livepolling_screen', session_id: sessionId, attendee_id: attendeeId }, eventId);
      NavigationActions.openLivePolling(eventId, { sessionId, attendeeId });
    },
  };
}
