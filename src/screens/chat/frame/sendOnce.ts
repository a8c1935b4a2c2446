import type { Channel } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';

type Send = NonNullable<ChannelProps['doSendMessageRequest']>;

/** A message can arrive without an answer, and the service takes none twice: so after a failure it is looked up. */
export const sendOnce =
  (channel: Channel): Send =>
  async (_, message, options) => {
    const answer = await channel.sendMessage(message, options).catch(async (error) => {
      const found =
        message.id &&
        (await channel
          .getClient()
          .getMessage(message.id)
          .catch(() => undefined));
      if (!found) throw error;
      return found;
    });
    // What looks like a command that there is none of comes back with the reason in place of its text.
    if (answer.message.type === 'error') throw new Error(answer.message.text);
    return answer;
  };
