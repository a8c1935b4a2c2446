// Patch for stream-chat-expo 9. It shows an edited message before it is saved, and goes on showing it if saving fails.
// Remove when the library restores the saved message after a failure.
import type { Channel, LocalMessage, MessageComposer } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';
import { findLocalMessage, replaceLocalMessage } from './localMessages';

type SaveEdit = NonNullable<ChannelProps['doUpdateMessageRequest']>;

/**
 * Returns the client's composer for edits of the message. It has the text that was typed last, even after a cancelled
 * edit.
 */
export const findMessageComposer = (channel: Channel, { id }: LocalMessage): MessageComposer | undefined =>
  channel.getClient().messageComposerCache.peek(`message_${id}`);

/** Composers with a text that was neither saved nor cancelled. */
export const unsavedComposers = new WeakSet<MessageComposer>();

type Content = { text?: string; attachments?: readonly unknown[] };

const isSame = (one: Content, other: Content) =>
  one.text === other.text && (one.attachments?.length ?? 0) === (other.attachments?.length ?? 0);

/**
 * Returns the function that saves an edit. If saving fails, it shows the saved message again, and passes that to
 * `restoreEdit` unless the user has started another edit of it.
 */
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
