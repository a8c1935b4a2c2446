import { useEffect, useReducer } from 'react';
import type { Channel } from 'stream-chat';
import { useChannelsContext, useChatContext } from 'stream-chat-expo';
import { ChannelPreview } from './ChannelPreview';
import { findNewConversations } from './findNewConversations';

/** Returns the new conversations that the kit's list doesn't have yet, as their first message is on its way or has failed. */
export function useNewConversations(): Channel[] {
  const { client } = useChatContext();
  const { channels } = useChannelsContext();
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => client.on('transport.changed', redraw).unsubscribe, [client]);
  return findNewConversations(client).filter((channel) => !channels?.includes(channel));
}

/** Renders the rows of new conversations, above those of the kit's list. */
export const NewConversations = () =>
  useNewConversations().map((channel) => <ChannelPreview key={channel.cid} channel={channel} />);
