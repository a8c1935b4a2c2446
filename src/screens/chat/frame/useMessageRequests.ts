import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Channel, LocalMessage, StreamChat } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';
import { useFocusCheck } from '@/components/navigationAccessors';
import { useLocale } from '@/localization/localeContext';
import { Logger } from '@/services/logging/logger';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { saveEdit } from './saveEdit';
import { sendOnce } from './sendOnce';

type Requests = Required<Pick<ChannelProps, 'doSendMessageRequest' | 'doUpdateMessageRequest'>>;

interface Unsent {
  text?: string;
  isInSight: () => boolean;
  resend: () => Promise<unknown>;
}

/** The chats that people look at. One that is opened anew shows what was sent from it before. */
const inFront = new Set<{ channel: Channel; threadId?: string }>();

/** What each client is sending, and what has failed meanwhile after people had left its chat. */
const outboxes = new WeakMap<StreamChat, { sending: number; unsent: Unsent[] }>();

const logger = new Logger('useMessageRequests');

async function resendInOrder(unsent: Unsent[]): Promise<void> {
  for (const { resend } of unsent) {
    await resend().catch((failure) => logger.warn(`Could not send a message again: ${failure}`));
  }
}

/**
 * Sends and saves messages. In the chat each says itself that it has failed, and an edit is brought back; whoever has
 * left the chat is told.
 */
export function useMessageRequests(
  channel: Channel,
  threadId: string | undefined,
  bringBack: (message: LocalMessage) => void,
): Requests {
  const isFocused = useIsFocused();
  const isInFront = useFocusCheck();
  const { translate } = useLocale();
  const { showAlert, dismissAlert } = useShowAlert({ withTabBar: false });
  const client = channel.getClient();

  useEffect(() => {
    if (!isFocused) return;
    const chat = { channel, threadId };
    inFront.add(chat);
    return () => void inFront.delete(chat);
  }, [channel, threadId, isFocused]);

  const isInSight = () => [...inFront].some((chat) => chat.channel === channel && chat.threadId === threadId);

  function tellAbsent(texts: (string | undefined)[], resend?: () => void): void {
    if (channel.disconnected) return;
    const lines = texts.flatMap((messageText) =>
      messageText ? translate('Messages-MessageText-UserMessage', { messageText }) : [],
    );
    const again = { label: translate('Messages-Options-Resend'), onPress: resend };
    showAlert({
      headerText: translate('Generic-ErrorAlert-Header'),
      bodyText: lines.join('\n') || translate('Generic-ErrorAlert-Body'),
      options: [{ label: translate('Generic-OK') }, ...(resend ? [again] : [])],
      onOptionSelected: dismissAlert,
    });
  }

  function tellOfUnsent(unsent: Unsent[]): void {
    if (unsent.length === 0) return;
    const texts = unsent.map(({ text }) => text);
    tellAbsent(texts, () => {
      dismissAlert();
      void whileSending(() => resendInOrder(unsent));
    });
  }

  /** Whoever has sent several messages is told of them together, once none is on its way any more. */
  async function whileSending<Answer>(work: () => Promise<Answer>): Promise<Answer> {
    const outbox = outboxes.get(client) ?? { sending: 0, unsent: [] };
    outboxes.set(client, outbox);
    outbox.sending += 1;
    try {
      return await work();
    } finally {
      outbox.sending -= 1;
      if (outbox.sending === 0) tellOfUnsent(outbox.unsent.splice(0).filter((one) => !one.isInSight()));
    }
  }

  const send: Requests['doSendMessageRequest'] = (...request) =>
    whileSending(() =>
      sendOnce(channel)(...request).catch((error) => {
        const resend = () => send(...request);
        if (!isInSight()) outboxes.get(client)?.unsent.push({ text: request[1].text, isInSight, resend });
        throw error;
      }),
    );

  const saveOrBringBack = saveEdit(channel, bringBack);
  const save: Requests['doUpdateMessageRequest'] = (...request) =>
    saveOrBringBack(...request).catch((error) => {
      // A chat that was opened anew meanwhile doesn't get it back.
      if (!isInFront()) tellAbsent([request[1].text]);
      throw error;
    });

  return { doSendMessageRequest: send, doUpdateMessageRequest: save };
}
