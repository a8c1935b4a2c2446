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

/**
 * Chats that are in front. If a chat was closed and opened again, it shows which messages have failed, so that no alert
 * is needed.
 */
const visibleChats = new Set<{ channel: Channel; threadId?: string }>();

/** For each client, how many messages are being sent, and which ones have failed after the user had left their chat. */
const outboxes = new WeakMap<StreamChat, { sending: number; unsent: Unsent[] }>();

const logger = new Logger('useMessageRequests');

async function resendInOrder(unsent: Unsent[]): Promise<void> {
  for (const { resend } of unsent) {
    await resend().catch((failure) => logger.warn(`Could not send a message again: ${failure}`));
  }
}

/**
 * Returns the functions that send messages and save edits. If one fails while its chat is in front, the chat shows
 * that, and `restoreEdit` gets a failed edit. If the user has left the chat, an alert says so.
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

  /**
   * Runs `work`, which sends messages, and returns its result. Once no message is being sent any more, a single alert
   * lists the messages that have failed after the user had left their chat. A chat that is open again by then shows its
   * failed messages itself, so the alert leaves them out.
   */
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
      // The text of a failed edit returns to the input of this screen. If the user has left the screen, the alert shows
      // the text instead, even if the same chat was opened again: its new input doesn't get the text.
      if (!isInFront()) alertIfLeft([request[1].text]);
      throw error;
    });

  return { doSendMessageRequest: send, doUpdateMessageRequest: save };
}
