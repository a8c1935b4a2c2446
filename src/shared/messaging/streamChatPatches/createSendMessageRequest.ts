// Patch for stream-chat-expo 9. If only the response to a message is lost, it reports the message as failed, although
// the service has it. It updates the status of a message only in the view that sends it, not in the list of
// conversations. And while a failed message is sent again, it is shown as delivered. Remove when the library checks
// whether a failed message has arrived, and updates its status in all views.
import type { Channel, Message, MessageResponse } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';
import { withTimeout } from '@/services/wait';
import { findLocalMessage, replaceLocalMessage } from './localMessages';

type Send = NonNullable<ChannelProps['doSendMessageRequest']>;

/** Half the time of other requests, since the user has already waited for the message to be sent. */
const LOOKUP_TIMEOUT_MS = 10_000;

/**
 * Sends a message. A message can arrive although its request fails, for example if only the response is lost. So after
 * a failure, this function asks the service for the message, and succeeds if the service has it.
 */
async function send(channel: Channel, message: Message, options: Parameters<Send>[2]) {
  const response = await channel.sendMessage(message, options).catch(async (error) => {
    if (!message.id) throw error;
    const lookup = channel
      .getClient()
      .getMessage(message.id)
      .catch(() => undefined);
    const found = await withTimeout(LOOKUP_TIMEOUT_MS, lookup, undefined);
    if (!found) throw error;
    return found;
  });
  // If the text looks like an unknown command, such as "/lunch?", the service responds with the reason in place of the
  // text.
  if (response.message.type === 'error') throw new Error(response.message.text);
  return response;
}

/**
 * Returns the sent message with the time at which it has to be shown. A message that arrived before an outage can be
 * older than all loaded ones. At its true place, the client would load older messages from there, and never those
 * between it and the others. So it stays where it is until it is loaded together with them.
 */
function keepPositionIfOlderThanLoaded(channel: Channel, sent: MessageResponse): MessageResponse {
  const { state } = channel;
  const copy = findLocalMessage(channel, sent);
  const loaded = (sent.parent_id ? state.threads[sent.parent_id] : state.messages) ?? [];
  const first = loaded.find(({ id, status }) => id !== sent.id && status === 'received');
  const isOlderThanLoaded = first && state.formatMessage(sent).created_at < first.created_at;
  return copy && isOlderThanLoaded ? { ...sent, created_at: copy.created_at.toISOString() } : sent;
}

/** Returns the function that sends a message and updates its status in all views. */
export const createSendMessageRequest =
  (channel: Channel): Send =>
  async (_, message, options) => {
    const showStatus = (status: string) => {
      const copy = findLocalMessage(channel, message);
      if (copy) replaceLocalMessage(channel, { ...copy, status });
    };
    showStatus('sending');
    const response = await send(channel, message, options).catch((error) => {
      showStatus('failed');
      throw error;
    });
    const sent = keepPositionIfOlderThanLoaded(channel, response.message);
    replaceLocalMessage(channel, sent);
    return { ...response, message: sent };
  };
