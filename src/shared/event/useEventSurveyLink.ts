import { useQuery } from '@/graphql/client';
import { GET_EVENT_SURVEY_LINK } from '@/graphql/operations/events';
import { useLocale } from '@/localization/localeContext';
import { Logger } from '@/services/logging/logger';
import { useRefetch } from '../refetch/useRefetch';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';
import { useLoggedError } from '../tracking/useLoggedError';

const logger = new Logger('useEventSurveyLink');

/** The address of the attendee's surveys, in their language. */
export function useEventSurveyLink(isLoggedIn: boolean): { loading: boolean; url?: string } {
  const { locale } = useLocale();
  const { data, error, loading, refetch } = useQuery(GET_EVENT_SURVEY_LINK, {
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    skip: !isLoggedIn,
  });
  const failure = !loading && !data && error;
  useLoggedError(logger, 'Error in me query while getting event survey url!', failure);
  useRefetch(refetch, !failure);
  useRetryAfterFailure(failure, refetch);

  const link = isLoggedIn && data?.me?.event?.links?.surveys;
  if (!link) return { loading };
  return { loading, url: locale && !loading ? `${link}&ul=${locale}` : link };
}
