import type { Channel } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';

type Send = NonNullable<ChannelProps['doSendMessageRequest']>;

/** A message can arrive without an answer, and the service takes none twice: so after a failure it is looked up. */
export const sendOnce =
  (channel: Channel): Send =>
  async (_, message, options) => {
    try {
      return await channel.sendMessage(message, options);
    } catch (error) {
      const found =
        message.id &&
        (await channel
          .getClient()
          .getMessage(message.id)
          .catch(() => undefined));
      if (!found) throw error;
      return found;
    }
  };
