import { useQuery } from '@/graphql/client';
import { GET_EVENT_INFO } from '@/graphql/operations/eventRecords';
import type { EventInfo } from '@/graphql/resolvers/directory/eventRecord';
import { Logger } from '@/services/logging/logger';
import { useLogError } from '@/shared/tracking/useLogError';

const logger = new Logger('EventLoadingScreen');

/** Returns the event's title and other basic information, as it was stored when the caller first rendered. */
export function useEventInfo(environment: string, eventId: string): Partial<EventInfo> {
  const { data, error } = useQuery(GET_EVENT_INFO, {
    variables: { environment, eventId },
    fetchPolicy: 'no-cache',
  });
  useLogError(logger, 'Error retrieving event info', error);
  return data?.eventRecords[0]?.info ?? {};
}
