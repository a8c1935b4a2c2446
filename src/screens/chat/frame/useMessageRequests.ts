import type { Channel } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';
import { useFocusCheck } from '@/components/navigationAccessors';
import { useLocale } from '@/localization/localeContext';
import { Logger } from '@/services/logging/logger';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { replaceOwnCopy } from './ownCopy';
import { saveEdit } from './saveEdit';
import { sendOnce } from './sendOnce';

type Requests = Required<Pick<ChannelProps, 'doSendMessageRequest' | 'doUpdateMessageRequest'>>;

const logger = new Logger('useMessageRequests');

/** Sends and saves messages. In the chat each says itself that it has failed; whoever has left the chat is told. */
export function useMessageRequests(channel: Channel): Requests {
  const isInFront = useFocusCheck();
  const { translate } = useLocale();
  const { showAlert, dismissAlert } = useShowAlert({ withTabBar: false });

  function tellAbsent(messageText = '', resend?: () => void): void {
    if (isInFront() || channel.disconnected) return;
    const again = { label: translate('Messages-Options-Resend'), onPress: resend };
    showAlert({
      headerText: translate('Generic-ErrorAlert-Header'),
      bodyText: messageText
        ? translate('Messages-MessageText-UserMessage', { messageText })
        : translate('Generic-ErrorAlert-Body'),
      options: [{ label: translate('Generic-OK') }, ...(resend ? [again] : [])],
      onOptionSelected: dismissAlert,
    });
  }

  const send: Requests['doSendMessageRequest'] = (...request) =>
    sendOnce(channel)(...request).catch((error) => {
      tellAbsent(request[1].text, () => {
        dismissAlert();
        send(...request).then(
          ({ message }) => replaceOwnCopy(channel, message),
          (failure) => logger.warn(`Could not send a message again: ${failure}`),
        );
      });
      throw error;
    });

  const save: Requests['doUpdateMessageRequest'] = (...request) =>
    saveEdit(channel)(...request).catch((error) => {
      tellAbsent(request[1].text);
      throw error;
    });

  return { doSendMessageRequest: send, doUpdateMessageRequest: save };
}
