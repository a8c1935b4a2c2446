import { useQuery } from '@/graphql/client';
import { remoteGql } from '@/services/gql';

const ATTENDEE_FIELD_COMPLETION_QUERY = remoteGql(`
  query getAttendeeFieldCompletion($eventId: ID!) {
    getAttendeeFieldCompletion(eventId: $eventId) {
      hasProfilePicture allFieldGroupNames unfilledFieldGroupNames percentComplete
    }
  }
`);

/**
 * Returns how complete the user's profile is. The query is always skipped, since the prompt to complete the profile is
 * disabled.
 */
export function useAttendeeCompletion(eventId: string) {
  const { data, error, loading, networkStatus, refetch } = useQuery(ATTENDEE_FIELD_COMPLETION_QUERY, {
    variables: { eventId },
    fetchPolicy: 'cache-and-network',
    skip: true,
  });
  return {
    attendeeCompletionResult: data?.getAttendeeFieldCompletion,
    attendeeCompletionQueryLoading: loading,
    attendeeCompletionNetworkStatus: networkStatus,
    completionError: error,
    refetchAttendeeCompletion: refetch,
  };
}
