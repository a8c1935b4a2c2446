import type { Channel, LocalMessage, MessageComposer } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';
import { findLocalMessage, replaceLocalMessage } from './localMessages';

type SaveEdit = NonNullable<ChannelProps['doUpdateMessageRequest']>;

/** The client keeps an editor for each message, and in it what was typed last, whatever became of that. */
export const findMessageComposer = (channel: Channel, { id }: LocalMessage): MessageComposer | undefined =>
  channel.getClient().messageComposerCache.peek(`message_${id}`);

/** Editors with a text that was neither saved nor cancelled. */
export const unsavedComposers = new WeakSet<MessageComposer>();

type Content = { text?: string; attachments?: readonly unknown[] };

const isSame = (one: Content, other: Content) =>
  one.text === other.text && (one.attachments?.length ?? 0) === (other.attachments?.length ?? 0);

/** The kit shows an edit before it is saved, and would go on showing it when that fails. */
export const createUpdateMessageRequest =
  (channel: Channel, restoreEdit: (message: LocalMessage) => void): SaveEdit =>
  async (_, message, options) => {
    const client = channel.getClient();
    const edited = findLocalMessage(channel, message);
    const composer = edited && findMessageComposer(channel, edited);
    const original = composer?.editedMessage;
    try {
      return await client.updateMessage(message, undefined, options);
    } catch (error) {
      if (!edited) throw error;
      const stored = await client.getMessage(edited.id).catch(() => undefined);
      if (stored && isSame(stored.message, message)) return stored;
      const shown = findLocalMessage(channel, edited);
      const isStillEdited = shown?.updated_at.getTime() === edited.updated_at.getTime();
      const current = stored?.message ?? (isStillEdited ? original : shown);
      if (!current) throw error;
      const isEditedAgain = composer?.editedMessage !== original;
      replaceLocalMessage(channel, current);
      const copy = findLocalMessage(channel, edited);
      if (composer && copy && current.type !== 'deleted' && !isEditedAgain) {
        unsavedComposers.add(composer);
        restoreEdit(copy);
      }
      throw error;
    }
  };
