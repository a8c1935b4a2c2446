import type { LocaleToolkit } from '@/localization/localeToolkit';
import type { Translate } from '@/localization/translate';

interface LastMessage {
  text?: string;
  user?: { id: string; name?: string } | null;
  created_at?: Date | string;
  deleted_at?: Date | string | null;
}

export function getMessageLine(
  { text = '', user, deleted_at }: LastMessage,
  { isGroup, ownId, translate }: { isGroup: boolean; ownId?: string; translate: Translate },
): string {
  if (deleted_at) return translate('Messages-deletedMessage-Preview');
  if (!isGroup || !user?.name) return text;
  return `${user.id === ownId ? translate('Messages-Channel-You') : user.name}: ${text}`;
}

/** Returns the time of a message if it is from today, otherwise its date. */
export function getMessageDate(
  { created_at }: LastMessage,
  { formatDate, formatTime }: Pick<LocaleToolkit, 'formatDate' | 'formatTime'>,
  now = new Date(),
): string {
  if (!created_at) return '';
  const date = formatDate(created_at, 'short');
  if (date !== formatDate(now, 'short')) return date;
  return formatTime(created_at, { hour: 'numeric', minute: '2-digit' }, { ignoreTimeZoneHandling: true });
}
