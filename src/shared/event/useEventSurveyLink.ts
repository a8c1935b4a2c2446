import { useRef } from 'react';
import { useQuery } from '@/graphql/client';
import { GET_EVENT_SURVEY_LINK } from '@/graphql/operations/events';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useRefetch } from '../refetch/useRefetch';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';
import { useLogError } from '../tracking/useLogError';

const logger = new Logger('useEventSurveyLink');

/**
 * Limits how often missing surveys are queried. Many events have none, and each return to the app would query them
 * again.
 */
const MIN_REFETCH_INTERVAL_MS = 5 * 60_000;

/** Returns the URL of the attendee's surveys, in the selected language. */
export function useEventSurveyLink(isLoggedIn: boolean): { loading: boolean; url?: string } {
  const { locale } = useLocale();
  const { data, error, loading, refetch } = useQuery(GET_EVENT_SURVEY_LINK, {
    fetchPolicy: 'cache-and-network',
    nextFetchPolicy: 'cache-first',
    skip: !isLoggedIn,
  });
  const failure = !loading && !data && error;
  useLogError(logger, 'Error in me query while getting event survey url!', failure);
  useRetryAfterFailure(failure, refetch);

  const link = isLoggedIn && data?.me?.event?.links?.surveys;
  const askedAt = useRef(Date.now());
  const lookForNew = () => {
    if (Date.now() - askedAt.current < MIN_REFETCH_INTERVAL_MS) return;
    askedAt.current = Date.now();
    return refetch();
  };
  useRefetch(lookForNew, !isLoggedIn || Boolean(link || failure));
  if (!link) return { loading };
  return { loading, url: locale && !loading ? `${link}&ul=${locale}` : link };
}
