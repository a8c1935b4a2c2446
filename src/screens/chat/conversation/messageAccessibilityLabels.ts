import type { ChannelState, LocalMessage } from 'stream-chat';
import type { Translate } from '@/localization/translate';

/** Whoever has read a message, besides its sender, whom the service counts too. */
export const findReader = (
  { user, created_at }: Pick<LocalMessage, 'user' | 'created_at'>,
  read: ChannelState['read'],
): LocalMessage['user'] =>
  Object.values(read).find((reader) => reader.user.id !== user?.id && reader.last_read >= created_at)?.user;

const withHint = (text: string, translate: Translate) =>
  `${text}, ${translate('Messages-MessageText-AccessibilityLabel')}`;

/** The last message of a run leaves the hint to its footer. */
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
