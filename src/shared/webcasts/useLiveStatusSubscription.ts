import { useState } from 'react';
import { ON_UPDATE_WEBCAST_LIVE_STATUS } from '@/graphql/operations/webcasts';
import type { ResultOf } from '@/services/gql';
import { useRetryAfterFailure } from '../refetch/useRetryAfterFailure';
import { useRecoverableSubscription } from '../subscriptions/useRecoverableSubscription';

export type LiveStatus = NonNullable<
  ResultOf<typeof ON_UPDATE_WEBCAST_LIVE_STATUS>['onUpdateWebcastLiveStatus']
>;

interface Options {
  variables: { eventId: string; sessionId?: string };
  skip: boolean;
  onStatus: (status: LiveStatus) => void;
  onGiveUp?: () => void;
  /** Called when the subscription works again. It has missed what changed meanwhile. */
  onRecovered: () => void;
}

/** Subscribes to the status of live streams. After it has given up, it restarts after a while. */
export function useLiveStatusSubscription({
  variables,
  skip,
  onStatus,
  onGiveUp,
  onRecovered,
}: Options): void {
  const [hasGivenUp, setHasGivenUp] = useState(false);

  useRecoverableSubscription(
    { query: ON_UPDATE_WEBCAST_LIVE_STATUS, variables },
    skip,
    !hasGivenUp,
    ({ onUpdateWebcastLiveStatus: status }) => status && onStatus(status),
    () => {
      setHasGivenUp(true);
      onGiveUp?.();
      return false;
    },
    onRecovered,
  );

  useRetryAfterFailure(hasGivenUp, () => {
    setHasGivenUp(false);
    if (!skip) onRecovered();
  });
}
