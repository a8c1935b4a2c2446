import type { ChannelState, LocalMessage } from 'stream-chat';
import type { Translate } from '@/localization/translate';

/** Returns a user who has read the message. The service also counts the sender as a reader, who is left out. */
export const findReader = (
  { user, created_at }: Pick<LocalMessage, 'user' | 'created_at'>,
  read: ChannelState['read'],
): LocalMessage['user'] =>
  Object.values(read).find((reader) => reader.user.id !== user?.id && reader.last_read >= created_at)?.user;

const withHint = (text: string, translate: Translate) =>
  `${text}, ${translate('Messages-MessageText-AccessibilityLabel')}`;

/**
 * Returns what screen readers say for a message. The label ends with the hint that a long press opens a menu. Only the
 * last message of a run lacks the hint: once that message is delivered, the label of the footer below it has the hint.
 */
export function getMessageAccessibilityLabel(
  { text = '', user }: Pick<LocalMessage, 'text' | 'user'>,
  { isMine, isLastOfRun }: { isMine: boolean; isLastOfRun: boolean },
  translate: Translate,
): string {
  const messageText = text.trim();
  const spoken = isMine
    ? translate('Messages-MessageText-UserMessage', { messageText })
    : translate('Messages-MessageText-RecipientMessage', { recipientName: user?.name ?? '', messageText });
  return isLastOfRun ? spoken : withHint(spoken, translate);
}

export function getFooterAccessibilityLabel(
  {
    isMine,
    isRead,
    time,
    recipientName,
  }: { isMine: boolean; isRead: boolean; time: string; recipientName: string },
  translate: Translate,
): string {
  const spoken = !isMine
    ? translate('Messages-MessageFooter-RecipientMessageTime', { dateAndTime: time })
    : isRead
      ? translate('Messages-MessageFooter-MessageRead', { recipientName, dataAndTime: time })
      : translate('Messages-MessageFooter-MessageDelivered', { dateAndTime: time });
  return withHint(spoken, translate);
}
