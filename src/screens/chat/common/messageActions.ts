import type { LocalMessage } from 'stream-chat';
import type { MessageAction } from '../chatConstants';

/** In the order of the menu. An empty entry gives no action. */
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

/** What the service doesn't have can only be copied, and after a failure be sent again or discarded. */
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
