import type { Channel, StreamChat } from 'stream-chat';
import { isConversation } from '../channelMembers';

/**
 * Returns the conversations whose first message was written after the phone had loaded them, the last opened first. The
 * service lists no conversation without a message, so these are missing there until the first message has been sent.
 */
export const findNewConversations = (client: StreamChat): Channel[] =>
  Object.values(client.activeChannels)
    .filter(
      (channel) =>
        isConversation(channel) &&
        channel.initialized &&
        !channel.data?.last_message_at &&
        channel.state.latestMessages.length > 0,
    )
    .reverse();
