import { useChatContext } from 'stream-chat-expo';
import { ErrorState } from '@/components/states/ErrorState';
import { useRetryAfterFailure } from '@/shared/refetch/useRetryAfterFailure';

/**
 * The kit brings what it shows up to date when its client reports a connection, and at no other time. When that
 * fails it would keep its error, so here it is told of the connection again.
 */
export function useSyncAfterFailure(error: unknown, onSync?: () => void): () => void {
  const { client, isOnline } = useChatContext();
  const sync = () => {
    onSync?.();
    client.dispatchEvent({ type: 'connection.changed', online: true });
    // It believes that, and hears of the true state only when it changes.
    if (!isOnline) client.dispatchEvent({ type: 'connection.changed', online: false });
  };
  useRetryAfterFailure(isOnline && error, sync);
  return sync;
}

/** Takes the place of a chat that has no messages yet, input and all, or of a list that was never read. */
export function ChatLoadingError() {
  const sync = useSyncAfterFailure(true);
  return <ErrorState onRetry={sync} />;
}
