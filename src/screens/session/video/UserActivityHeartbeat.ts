import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef } from 'react';
import { useInterval } from '@/components/useInterval';
import { HEARTBEAT } from '@/graphql/operations/webcasts';
import type { VariablesOf } from '@/services/gql';
import { Logger } from '@/services/logging/logger';

const HEARTBEAT_INTERVAL = 60_000;

const logger = new Logger('UserActivityHeartbeat');

type VideoActivity = VariablesOf<typeof HEARTBEAT>['heartbeatInput']['videoActivity'];

/** A hook that reports to the service every minute which video the attendee is watching, if any. */
export function UserActivityHeartbeat() {
  const client = useApolloClient();
  const activity = useRef<VideoActivity>(null);

  useInterval(async () => {
    if (!activity.current) return;
    try {
      const heartbeatInput = { videoActivity: activity.current };
      const { data } = await client.mutate({ mutation: HEARTBEAT, variables: { heartbeatInput } });
      if (!data?.heartbeatV2?.encounterPublished) logger.error('Unable to publish the encounter heartbeat');
    } catch (error) {
      logger.error('Error trying to send heartbeat mutation', error);
    }
  }, HEARTBEAT_INTERVAL);

  const setVideoActivity = useCallback((latest: VideoActivity) => {
    activity.current = latest;
  }, []);
  return { setVideoActivity };
}
