import type { LocalMessage } from 'stream-chat';
import type { Translate } from '@/localization/translate';

/**
 * Returns the sender's name in the order of the app's language, or the name of the chat service if that has no separate
 * first and last name.
 */
export function getSenderName(sender: LocalMessage['user'], translate: Translate): string | undefined {
  const { firstName, lastName, name } = sender ?? {};
  return firstName && lastName ? translate('Universal-FullName', { firstName, lastName }) : name;
}
