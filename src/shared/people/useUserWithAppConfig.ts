import { CombinedGraphQLErrors, type WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@/graphql/client';
import { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';

/** Of what the phone answers about its user and the event, the profile alone may come from a service. */
export const isProfileError = (error: unknown) =>
  CombinedGraphQLErrors.is(error) && error.errors.every(({ path }) => path?.includes('profile'));

/** The event's switches are on the phone, so they are answered even where the user's profile can't be had. */
export function useUserWithAppConfig(eventId: string, fetchPolicy?: WatchQueryFetchPolicy) {
  const { data, error, ...query } = useQuery(GET_USER_WITH_APP_CONFIG, {
    variables: { eventId },
    fetchPolicy,
    errorPolicy: 'all',
    context: { acceptsPartialData: true },
  });
  const hasFailed = Boolean(error) && !isProfileError(error);
  return { ...query, data: hasFailed ? undefined : data, hasFailed };
}
