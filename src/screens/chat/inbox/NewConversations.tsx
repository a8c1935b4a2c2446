import { useEffect, useReducer } from 'react';
import type { Channel } from 'stream-chat';
import { useChannelsContext, useChatContext } from 'stream-chat-expo';
import { ChannelPreview } from './ChannelPreview';
import { findNewConversations } from './findNewConversations';

/**
 * Returns new conversations that the list of stream-chat-expo doesn't have yet, because their first message is still
 * being sent or has failed.
 */
export function useNewConversations(): Channel[] {
  const { client } = useChatContext();
  const { channels } = useChannelsContext();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => client.on('transport.changed', redraw).unsubscribe, [client]);
  return findNewConversations(client).filter((channel) => !channels?.includes(channel));
}

/** Renders the rows of new conversations, above those of the list. */
export const NewConversations = () =>
  useNewConversations().map((channel) => <ChannelPreview key={channel.cid} channel={channel} />);
