import type { Channel, LocalMessage, MessageResponse } from 'stream-chat';

type Reference = { id?: string; parent_id?: string | null };

/**
 * The kit tells only the view that a message was sent from what becomes of it, and that may have been left, and the
 * chat opened anew. Each view brings itself up to date at any event of its channel, and this one means nothing else.
 */
const showAll = (channel: Channel) =>
  channel.getClient().dispatchEvent({ type: 'transport.changed', cid: channel.cid });

/** The phone's own copy of a message, sent or not. */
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
