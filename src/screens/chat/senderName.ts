import type { LocalMessage } from 'stream-chat';
import type { Translate } from '@/localization/translate';

/** In the order of the reader's language, unless the chat service has only the whole name. */
export function getSenderName(sender: LocalMessage['user'], translate: Translate): string | undefined {
  const { firstName, lastName, name } = sender ?? {};
  return firstName && lastName ? translate('Universal-FullName', { firstName, lastName }) : name;
}
