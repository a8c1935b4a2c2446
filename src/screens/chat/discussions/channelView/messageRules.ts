import type { ChannelState, LocalMessage } from 'stream-chat';
import { MESSAGE_ACTIONS } from '../../chatConstants';
import type { MessageActionsList } from '../../common/messageActions';

declare module 'stream-chat' {
  /** Fields that the platform adds to the messages of the chat service. */
  interface CustomMessageData {
    zoziraCustomMessageData?: { sentByModerator?: boolean };
  }
}

const { REPLY, EDIT, COPY, DELETE } = MESSAGE_ACTIONS;

export const getDiscussionActions = (isThread: boolean, isModerator: boolean): MessageActionsList => ({
  own: [!isThread && REPLY, EDIT, COPY, DELETE],
  others: [!isThread && REPLY, isModerator && DELETE],
});

/**
 * Whether to show a message as written by a moderator. Any client can set `sentByModerator`, so the sender's membership
 * decides, if it is loaded. In large channels, not all members are.
 */
export function isSentByModerator(
  { user, zoziraCustomMessageData }: Pick<LocalMessage, 'user' | 'zoziraCustomMessageData'>,
  members: ChannelState['members'],
): boolean {
  const member = user && members[user.id];
  return !!zoziraCustomMessageData?.sentByModerator && (!member || !!member.is_moderator);
}

type Replies = readonly { type?: string }[];

/**
 * Returns the number of replies without deleted ones. `total` is that of the service, which includes deleted replies
 * and those that aren't loaded.
 */
export const countReplies = (loaded: Replies, total = 0): number =>
  Math.max(total, loaded.length) - loaded.filter(({ type }) => type === 'deleted').length;

/**
 * Whether to load another page of replies. Deleted ones are not rendered, so a page of them leaves nothing to scroll,
 * which would load the next page.
 */
export function needsAnotherPage(replies: Replies): boolean {
  const shown = countReplies(replies);
  return shown <= 10 || replies.length - shown >= 50;
}
