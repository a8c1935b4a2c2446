import { useChannelContext, usePaginatedMessageListContext } from 'stream-chat-expo';

/**
 * Asks for older messages. The kit's list would ask again after a failure, but the kit's own question keeps that to
 * itself, and the list then takes it for answered.
 */
export function useLoadMore(): () => Promise<void> {
  const { channel } = useChannelContext();
  const { loadMore } = usePaginatedMessageListContext();
  return async () => {
    const { state } = channel;
    const [oldest] = state.messages;
    await loadMore();
    if (state.messagePagination.hasPrev && state.messages[0]?.id === oldest?.id) {
      throw new Error('No older messages have come');
    }
  };
}
