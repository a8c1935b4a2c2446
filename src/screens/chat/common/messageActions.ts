import type { LocalMessage } from 'stream-chat';
import type { MessageAction } from '../chatConstants';

/** Actions in the order of the menu. Empty entries are skipped. */
type Actions = readonly (MessageAction | false | null | undefined)[];

export interface MessageActionsList {
  own?: Actions;
  others?: Actions;
}

export type MenuAction = MessageAction | 'resend';

export type DeliveryStatus = 'sending' | 'failed' | 'delivered';

export function getDeliveryStatus({
  status,
  type,
}: Partial<Pick<LocalMessage, 'status' | 'type'>>): DeliveryStatus {
  if (status === 'failed' || type === 'error') return 'failed';
  return status === 'sending' ? 'sending' : 'delivered';
}

/**
 * Returns the actions that the menu offers for a message. A message that is being sent can only be copied. After a
 * failure, it can also be sent again or deleted.
 */
export function getMenuActions(
  message: Pick<LocalMessage, 'status' | 'type' | 'text'>,
  isMine: boolean,
  list: MessageActionsList = {},
): MenuAction[] {
  const delivery = getDeliveryStatus(message);
  const isPossible: Record<MessageAction, boolean> = {
    reply: delivery === 'delivered',
    edit: delivery === 'delivered',
    copy: !!message.text,
    delete: delivery !== 'sending',
  };
  const offered = ((isMine ? list.own : list.others) ?? [])
    .flatMap((action) => action || [])
    .filter((action) => isPossible[action]);
  return delivery === 'failed' ? ['resend', ...offered] : offered;
}
