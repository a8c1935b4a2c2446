import { useApolloClient } from '@apollo/client/react';
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react';
import type { StreamChat } from 'stream-chat';
import { RetryTimer } from '@/platform/network/retryTimer';
import { toError } from '@/services/errors';
import { Logger } from '@/services/logging/logger';
import { useIsOffline } from '@/services/network';
import { useConfig } from '../event/ConfigContext';
import { ChatConnection, type LoadChatClient } from './chatConnection';
import { useMessagingAvailability } from './useMessagingAvailability';

export type GetStreamClient = () => Promise<StreamChat>;

interface ClientState {
  client?: StreamChat;
  /** Error of the last attempt to connect. Until it is cleared, no screen tries again. */
  streamClientError?: Error;
}

interface StreamClient extends ClientState {
  getStreamClient: GetStreamClient;
  updateClient: (state: ClientState) => void;
  /** Clears the error, so that screens that need the client connect again. */
  clearError: () => void;
  disconnect: () => Promise<void>;
}

const INITIAL_RETRY_DELAY_MS = 5_000;
const MAX_RETRY_DELAY_MS = 120_000;

const logger = new Logger('StreamClientContext');

const StreamClientContext = createContext<StreamClient | null>(null);

/** Provides the open event's chat client. Disconnects it when the attendee logs out or the event is closed. */
export function StreamClientProvider(props: { loadClient: LoadChatClient; children: ReactNode }) {
  const { loadClient, children } = props;
  const graphql = useApolloClient();
  const url = useConfig().streamChatService?.url;
  const { attendeeId } = useMessagingAvailability();
  const [{ client, streamClientError }, updateClient] = useState<ClientState>({});

  const operations = useMemo(() => {
    const connection = new ChatConnection(graphql, url, loadClient);
    return {
      getStreamClient: () => connection.current(),
      disconnect() {
        updateClient({});
        return connection.disconnect();
      },
    };
  }, [graphql, url, loadClient]);
  useEffect(() => {
    if (attendeeId) return () => void operations.disconnect();
  }, [attendeeId, operations]);

  const clearError = useCallback(() => updateClient((state) => (state.streamClientError ? {} : state)), []);
  useRetries(streamClientError, clearError);

  const value = useMemo(
    () => ({ client, streamClientError, updateClient, clearError, ...operations }),
    [client, streamClientError, clearError, operations],
  );
  return <StreamClientContext value={value}>{children}</StreamClientContext>;
}

/** Calls `retry` after an error: with growing delays, and at once when the phone is back online. */
function useRetries(error: Error | undefined, retry: () => void): void {
  const isOffline = useIsOffline();
  const timer = useMemo(() => new RetryTimer(retry, INITIAL_RETRY_DELAY_MS, MAX_RETRY_DELAY_MS), [retry]);
  useEffect(() => {
    if (!isOffline) timer.startOver();
  }, [isOffline, timer]);
  useEffect(() => {
    if (!error || isOffline) return;
    timer.tryLater();
    return () => timer.stop();
  }, [error, isOffline, timer]);
}

function useStreamClientContext(): StreamClient {
  const state = useContext(StreamClientContext);
  if (!state) throw new Error('The chat can only be used inside an open event');
  return state;
}

/** Returns what `useStreamClient` and `useAttendeeMessaging` need to connect to the chat service. */
export function useChatService(): { getStreamClient: GetStreamClient } {
  return { getStreamClient: useStreamClientContext().getStreamClient };
}

/** Returns the chat client. If there is none yet, it connects, provided that both arguments are given. */
export function useStreamClient({
  getStreamClient,
  chatEnabled,
}: {
  getStreamClient?: GetStreamClient;
  chatEnabled?: boolean;
} = {}) {
  const { client, streamClientError, updateClient, clearError, disconnect } = useStreamClientContext();
  const loadingClient = !!getStreamClient && !!chatEnabled && !client && !streamClientError;

  useEffect(() => {
    if (!loadingClient) return;
    let isWanted = true;
    getStreamClient().then(
      (connected) => isWanted && updateClient({ client: connected }),
      (error) => {
        if (!isWanted) return;
        logger.error('The chat is not connected', error);
        updateClient({ streamClientError: toError(error) });
      },
    );
    return () => {
      isWanted = false;
    };
  }, [loadingClient, getStreamClient, updateClient]);

  return { client, streamClientError, loadingClient, clearError, disconnect };
}
