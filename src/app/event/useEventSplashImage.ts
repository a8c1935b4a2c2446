import { useQuery } from '@/graphql/client';
import { localGql } from '@/services/gql';
import { Logger } from '@/services/logging/logger';
import { useLogError } from '@/shared/tracking/useLogError';

const GET_EVENT_SPLASH = localGql(`
  query getEventSplash($eventId: ID!) {
    event(eventId: $eventId) @client {
      appConfig @client { id settings }
    }
  }
`);

const logger = new Logger('EventLaunch:EventContainer');

/** Returns the URL of the event's splash image: null if it has none, undefined while that isn't known. */
export function useEventSplashImage(
  eventId: string,
  isPreviewDownloaded: boolean,
): string | null | undefined {
  const { data, error } = useQuery(GET_EVENT_SPLASH, {
    variables: { eventId },
    skip: !isPreviewDownloaded,
  });
  useLogError(logger, 'Error retrieving event splash', error);

  if (!data) return error ? null : undefined;
  return data.event?.appConfig?.settings?.eventSplashImageUrl || null;
}
