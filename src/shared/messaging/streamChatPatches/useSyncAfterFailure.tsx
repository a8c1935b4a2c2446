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
 * Returns a function that makes the library load its data again, by reporting a connection. After an error, it is also
 * called automatically, but only once the service responds to `ask`. An earlier call would do harm: at each failure,
 * the library removes a chat without messages together with its input, and it requests a list four times.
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
