import type { StreamChat } from 'stream-chat';
import { useChatContext } from 'stream-chat-expo';
import { ErrorState } from '@/components/states/ErrorState';
import { useRetryAfterFailure } from '../../refetch/useRetryAfterFailure';

/** The smallest question about the user's channels, which changes nothing that the client holds of them. */
const askForOneChannel = (client: StreamChat) =>
  client.queryChannelsRequest({ members: { $in: [client.userID ?? ''] } }, [], {
    limit: 1,
    state: false,
    watch: false,
  });

/**
 * The kit brings what it shows up to date when its client reports a connection, and at no other time. When that
 * fails it would keep its error, so here it is told of the connection again. But only once the service answers: at
 * each failure the kit takes away a chat that has no messages yet, input and all, and it reads a list four times.
 */
export function useSyncAfterFailure(
  error: unknown,
  ask: (client: StreamChat) => Promise<unknown> = askForOneChannel,
): () => void {
  const { client, isOnline } = useChatContext();
  const sync = () => {
    client.dispatchEvent({ type: 'connection.changed', online: true });
    // It believes that, and hears of the true state only when it changes.
    if (!isOnline) client.dispatchEvent({ type: 'connection.changed', online: false });
  };
  useRetryAfterFailure(isOnline && error, async () => {
    await ask(client);
    sync();
  });
  return sync;
}

/** Takes the place of a chat that has no messages yet, input and all, or of a list that was never read. */
export function ChatLoadingError() {
  const sync = useSyncAfterFailure(true);
  return <ErrorState onRetry={sync} />;
}
