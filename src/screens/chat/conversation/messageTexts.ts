import type { ChannelState, LocalMessage } from 'stream-chat';
import type { Translate } from '@/localization/translate';

/** The service counts a message as read by its own sender. */
export const isReadByOthers = (
  { user, created_at }: Pick<LocalMessage, 'user' | 'created_at'>,
  read: ChannelState['read'],
): boolean => Object.entries(read).some(([id, { last_read }]) => id !== user?.id && last_read >= created_at);

const withHint = (text: string, translate: Translate) =>
  `${text}, ${translate('Messages-MessageText-AccessibilityLabel')}`;

/** The last message of a run leaves the hint to its footer. */
export function getSpokenText(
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

export function getSpokenFooter(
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
