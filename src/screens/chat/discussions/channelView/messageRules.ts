import type { ChannelState, LocalMessage } from 'stream-chat';
import { MESSAGE_ACTIONS } from '../../chatConstants';
import type { MessageActionsList } from '../../common/messageActions';

declare module 'stream-chat' {
  /** What the platform adds to the chat service's messages. */
  interface CustomMessageData {
    zoziraCustomMessageData?: { sentByModerator?: boolean };
  }
}

const { REPLY, EDIT, COPY, DELETE } = MESSAGE_ACTIONS;

export const getDiscussionActions = (isThread: boolean, isModerator: boolean): MessageActionsList => ({
  own: [!isThread && REPLY, EDIT, COPY, DELETE],
  others: [!isThread && REPLY, isModerator && DELETE],
});

/** Any client can write the flag, so the sender's membership overrules it. A large room doesn't load them all. */
export function isSentByModerator(
  { user, zoziraCustomMessageData }: Pick<LocalMessage, 'user' | 'zoziraCustomMessageData'>,
  members: ChannelState['members'],
): boolean {
  const member = user && members[user.id];
  return !!zoziraCustomMessageData?.sentByModerator && (!member || !!member.is_moderator);
}

type Replies = readonly { type?: string }[];

/** The service's own total includes the deleted replies, and those that aren't loaded. */
export const countReplies = (loaded: Replies, total = 0): number =>
  Math.max(total, loaded.length) - loaded.filter(({ type }) => type === 'deleted').length;

/** Deleted replies take no room, so a page of them gives nothing to scroll to the next one by. */
export function needsAnotherPage(replies: Replies): boolean {
  const shown = countReplies(replies);
  return shown <= 10 || replies.length - shown >= 50;
}
