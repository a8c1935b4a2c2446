import { memo } from 'react';
import { LoadingState } from '@/components/spinners/LoadingState';
import { useStylesContext } from '@/theme';
import { getKitViews } from '../loadChat';
import type { MessagingChatProps } from './MessagingChat';
import type { ConversationState } from './useConversation';

type Props = Omit<MessagingChatProps, 'client' | 'channel'> & { conversation: ConversationState };

/** Memoized, because stream-chat-expo renders all messages again whenever this component renders. */
const Messages = memo(function Messages(props: MessagingChatProps) {
  const { MessagingChat } = getKitViews();
  return <MessagingChat {...props} />;
});

/** The messages of a conversation, or a spinner while it is loading. */
export function ConversationBody({ conversation, ...others }: Props) {
  const { backgroundColor } = useStylesContext().styles.messaging.messageScreen.container;
  if (conversation.is !== 'ready') return <LoadingState backgroundColor={backgroundColor} />;
  const { client, channel } = conversation;
  return <Messages key={channel.cid} client={client} channel={channel} {...others} />;
}
