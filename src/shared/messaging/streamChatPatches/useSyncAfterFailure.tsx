// Patch for stream-chat-expo 9. It updates channels and lists only when the client reports a connection. If that fails,
// it doesn't try again, and goes on showing its error. Remove when the library retries by itself.
import type { StreamChat } from 'stream-chat';
import { useChatContext } from 'stream-chat-expo';
import { ErrorState } from '@/components/states/ErrorState';
import { useRetryAfterFailure } from '../../refetch/useRetryAfterFailure';

/**
 * Requests one of the user's channels, to check whether the service responds. Changes nothing that the client holds.
 */
const askForOneChannel = (client: StreamChat) =>
  client.queryChannelsRequest({ members: { $in: [client.userID ?? ''] } }, [], {
    limit: 1,
    state: false,
    watch: false,
  });

/**
 * Returns a function that makes the library load its data again, by reporting a connection. After an error, the
 * function is also called automatically, but only once the service has responded to `ask`. While the service is down,
 * calls would do harm: the library would replace a chat without messages, including its input, by an error. It would
 * also send each failing request for the list of conversations four times.
 */
export function useSyncAfterFailure(
  error: unknown,
  ask: (client: StreamChat) => Promise<unknown> = askForOneChannel,
): () => void {
  const { client, isOnline } = useChatContext();
  const sync = () => {
    client.dispatchEvent({ type: 'connection.changed', online: true });
    // The library now takes the client for online, even if it isn't. So the true state is reported, too.
    if (!isOnline) client.dispatchEvent({ type: 'connection.changed', online: false });
  };
  useRetryAfterFailure(isOnline && error, async () => {
    await ask(client);
    sync();
  });
  return sync;
}

/** Replaces a chat without messages, or a list that was never loaded, after an error. */
export function ChatLoadingError() {
  const sync = useSyncAfterFailure(true);
  return <ErrorState onRetry={sync} />;
}
