import type { Channel, Message } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';
import { findOwnCopy, replaceOwnCopy } from './ownCopy';

type Send = NonNullable<ChannelProps['doSendMessageRequest']>;

/** A message can arrive without an answer, and the service takes none twice: so after a failure it is looked up. */
async function send(channel: Channel, message: Message, options: Parameters<Send>[2]) {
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
}

/**
 * Sends a message, and keeps the status of the phone's copy current for all views. The kit updates only the view that
 * sends, not the list of conversations, and shows a message as delivered while it is sent again.
 */
export const sendOnce =
  (channel: Channel): Send =>
  async (_, message, options) => {
    const showStatus = (status: string) => {
      const copy = findOwnCopy(channel, message);
      if (copy) replaceOwnCopy(channel, { ...copy, status });
    };
    showStatus('sending');
    const answer = await send(channel, message, options).catch((error) => {
      showStatus('failed');
      throw error;
    });
    replaceOwnCopy(channel, answer.message);
    return answer;
  };
