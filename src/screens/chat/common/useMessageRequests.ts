import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { Channel, LocalMessage, StreamChat } from 'stream-chat';
import type { ChannelProps } from 'stream-chat-expo';
import { useFocusCheck } from '@/components/navigationHooks';
import { useLocale } from '@/localization/LocaleContext';
import { Logger } from '@/services/logging/logger';
import { useShowAlert } from '@/shared/alerts/useShowAlert';
import { createSendMessageRequest } from '@/shared/messaging/streamChatPatches/createSendMessageRequest';
import { createUpdateMessageRequest } from '@/shared/messaging/streamChatPatches/createUpdateMessageRequest';

type Requests = Required<Pick<ChannelProps, 'doSendMessageRequest' | 'doUpdateMessageRequest'>>;

interface Unsent {
  text?: string;
  isChatVisible: () => boolean;
  resend: () => Promise<unknown>;
}

/** The chats that people look at. One that is opened anew shows what was sent from it before. */
const visibleChats = new Set<{ channel: Channel; threadId?: string }>();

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
  restoreEdit: (message: LocalMessage) => void,
): Requests {
  const isFocused = useIsFocused();
  const isInFront = useFocusCheck();
  const { translate } = useLocale();
  const { showAlert, dismissAlert } = useShowAlert({ withTabBar: false });
  const client = channel.getClient();

  useEffect(() => {
    if (!isFocused) return;
    const chat = { channel, threadId };
    visibleChats.add(chat);
    return () => void visibleChats.delete(chat);
  }, [channel, threadId, isFocused]);

  const isChatVisible = () =>
    [...visibleChats].some((chat) => chat.channel === channel && chat.threadId === threadId);

  function alertIfLeft(texts: (string | undefined)[], resend?: () => void): void {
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

  function alertUnsent(unsent: Unsent[]): void {
    if (unsent.length === 0) return;
    const texts = unsent.map(({ text }) => text);
    alertIfLeft(texts, () => {
      dismissAlert();
      void whileSending(() => resendInOrder(unsent));
    });
  }

  /** Whoever has sent several messages is told of them together, once none is on its way any more. */
  async function whileSending<Result>(work: () => Promise<Result>): Promise<Result> {
    const outbox = outboxes.get(client) ?? { sending: 0, unsent: [] };
    outboxes.set(client, outbox);
    outbox.sending += 1;
    try {
      return await work();
    } finally {
      outbox.sending -= 1;
      if (outbox.sending === 0) alertUnsent(outbox.unsent.splice(0).filter((one) => !one.isChatVisible()));
    }
  }

  const send: Requests['doSendMessageRequest'] = (...request) =>
    whileSending(() =>
      createSendMessageRequest(channel)(...request).catch((error) => {
        const resend = () => send(...request);
        if (!isChatVisible())
          outboxes.get(client)?.unsent.push({ text: request[1].text, isChatVisible, resend });
        throw error;
      }),
    );

  const saveOrRestore = createUpdateMessageRequest(channel, restoreEdit);
  const save: Requests['doUpdateMessageRequest'] = (...request) =>
    saveOrRestore(...request).catch((error) => {
      // A chat that was opened anew meanwhile doesn't get it back.
      if (!isInFront()) alertIfLeft([request[1].text]);
      throw error;
    });

  return { doSendMessageRequest: send, doUpdateMessageRequest: save };
}
