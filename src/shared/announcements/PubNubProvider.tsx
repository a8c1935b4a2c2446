import { useApolloClient } from '@apollo/client/react';
import { createContext, type ReactNode, useContext, useEffect, useMemo } from 'react';
import { RetryTimer } from '@/platform/network/retryTimer';
import { describeFailure } from '@/replication/announcements/pubNubClient';
import { isNotificationsVisible, PubNubManager } from '@/replication/announcements/pubNubManager';
import {
  setupPubNubForEvent,
  syncPushChannelsForEvent,
  updatePushChannelsForCurrentEventOnAppFocus,
} from '@/replication/announcements/pushChannels';
import { enqueueRetiredConfigTeardown } from '@/replication/announcements/retiredConfigs';
import { clearStrandedDevices } from '@/replication/announcements/strandedDevices';
import type { DevicePushToken } from '@/services/announcements/announcementChannels';
import { broadcastEvents, broadcaster } from '@/services/broadcaster';
import type { EventKey } from '@/services/eventKey';
import { Logger } from '@/services/logging/logger';
import { watchOnlineChanges } from '@/services/network';

const logger = new Logger('pubNubPublicApi');

/** Creates the context's operations. Without a manager, as in an organiser's preview, they do nothing. */
function createOperations(pubNubManager: PubNubManager | null) {
  const forOpenEvent = (work: (manager: PubNubManager, event: EventKey) => Promise<void>) => async () => {
    const { eventId, environment } = pubNubManager ?? {};
    if (pubNubManager && eventId && environment) await work(pubNubManager, { eventId, environment });
  };
  return {
    pubNubManager,
    getDeviceToken: () => pubNubManager?.deviceToken,
    setDeviceToken(token: DevicePushToken): void {
      if (!pubNubManager || pubNubManager.deviceToken.token === token.token) return;
      pubNubManager.deviceToken = token;
      void forOpenEvent(setupPubNubForEvent)();
    },
    addPushChannels: forOpenEvent((manager, event) => syncPushChannelsForEvent(manager, event, true)),
    removePushChannels: forOpenEvent((manager, event) => syncPushChannelsForEvent(manager, event, false)),
    updatePushChannelsForCurrentEventOnAppFocus: forOpenEvent(updatePushChannelsForCurrentEventOnAppFocus),
  };
}

const PubNubContext = createContext(createOperations(null));

export const usePubNub = () => useContext(PubNubContext);

/**
 * Removes the push registrations and PubNub keys that logouts and deleted events have left, and retries until that has
 * succeeded. Returns a function that stops the retries.
 */
function startConfigTeardown(manager: PubNubManager): () => void {
  let isStopped = false;
  const retry = new RetryTimer(() => {
    enqueueRetiredConfigTeardown()
      .then(() => clearStrandedDevices(manager))
      .catch((failure: unknown) => {
        logger.error('Error removing pubNub configs for an event', describeFailure(failure));
        if (!isStopped) retry.tryLater();
      });
  });
  const subscriptions = [
    broadcaster.subscribe(broadcastEvents.LOGIN_CHANGED, () => retry.startOver()),
    broadcaster.subscribe(broadcastEvents.EVENT_DELETED, () => retry.startOver()),
    // A newly downloaded event may bring the PubNub key that can unregister a stranded device.
    broadcaster.subscribe(broadcastEvents.EVENT_STATE_DOWNLOADED_OR_IDLE, () => retry.tryLater()),
    watchOnlineChanges((isOnline) => {
      if (isOnline) retry.startOver();
    }),
  ];
  retry.tryLater();
  return () => {
    isStopped = true;
    retry.stop();
    for (const unsubscribe of subscriptions) unsubscribe?.();
  };
}

export function PubNubProvider({ children }: { children: ReactNode }) {
  const client = useApolloClient();
  const operations = useMemo(
    () => createOperations(isNotificationsVisible() ? new PubNubManager(client) : null),
    [client],
  );
  useEffect(
    () => (operations.pubNubManager ? startConfigTeardown(operations.pubNubManager) : undefined),
    [operations],
  );
  return <PubNubContext value={operations}>{children}</PubNubContext>;
}
