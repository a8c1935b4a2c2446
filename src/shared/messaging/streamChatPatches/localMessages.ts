// Patch for stream-chat-expo 9. Only the view that sends a message learns whether that has succeeded. If the user
// leaves the chat and opens it again, the new view goes on showing the old status. Remove when all views of a channel
// follow the client's messages.
import type { Channel, LocalMessage, MessageResponse } from 'stream-chat';

type Reference = { id?: string; parent_id?: string | null };

/**
 * Updates all views of the channel. They read the client's messages again at each event of the channel, and
 * `transport.changed` has no other effect.
 */
const showAll = (channel: Channel) =>
  channel.getClient().dispatchEvent({ type: 'transport.changed', cid: channel.cid });

/** Returns the phone's copy of a message, sent or not. */
export const findLocalMessage = (
  { state }: Channel,
  { id, parent_id }: Reference,
): LocalMessage | undefined => (id ? state.findMessage(id, parent_id ?? undefined) : undefined);

export function replaceLocalMessage(channel: Channel, message: LocalMessage | MessageResponse): void {
  channel.state.addMessageSorted(message, true);
  showAll(channel);
}

export function removeLocalMessage(channel: Channel, message: LocalMessage): void {
  channel.state.removeMessage(message);
  showAll(channel);
}
