import { CombinedGraphQLErrors, type WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@/graphql/client';
import { GET_USER_WITH_APP_CONFIG } from '@/graphql/operations/users';

/**
 * Whether only the user's profile has failed to load. All other fields of the query are read on the phone, while the
 * profile may be requested from the service.
 */
export const isProfileError = (error: unknown) =>
  CombinedGraphQLErrors.is(error) && error.errors.every(({ path }) => path?.includes('profile'));

/**
 * Returns the user and the event's configuration. The configuration is on the phone, so it is returned even if the
 * user's profile can't be loaded.
 */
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
