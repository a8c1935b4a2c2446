import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Channel } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';
import { useLocale } from '@/localization/localeContext';
import { Logger } from '@/services/logging/logger';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { replaceOwnCopy } from './ownCopy';
import { saveEdit } from './saveEdit';
import { sendOnce } from './sendOnce';

type Requests = Required<Pick<ChannelProps, 'doSendMessageRequest' | 'doUpdateMessageRequest'>>;

/** The chats that people look at. One that is opened anew shows what was sent from it before. */
const inFront = new Set<{ channel: Channel; threadId?: string }>();

const logger = new Logger('useMessageRequests');

/** Sends and saves messages. In the chat each says itself that it has failed; whoever has left the chat is told. */
export function useMessageRequests(channel: Channel, threadId?: string): Requests {
  const isFocused = useIsFocused();
  const { translate } = useLocale();
  const { showAlert, dismissAlert } = useShowAlert({ withTabBar: false });

  useEffect(() => {
    if (!isFocused) return;
    const chat = { channel, threadId };
    inFront.add(chat);
    return () => void inFront.delete(chat);
  }, [channel, threadId, isFocused]);

  function tellAbsent(messageText = '', resend?: () => void): void {
    const isInSight = [...inFront].some((chat) => chat.channel === channel && chat.threadId === threadId);
    if (isInSight || channel.disconnected) return;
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
