import { LoadingState } from '@/components/spinners/LoadingState';
import { getKitViews } from '../loadChat';
import type { MessagingChatProps } from './MessagingChat';
import type { Conversation } from './useConversation';

type Props = Omit<MessagingChatProps, 'client' | 'channel'> & { conversation: Conversation };

/** The wait for a conversation, and then its messages. */
export function ConversationBody({ conversation, ...others }: Props) {
  if (conversation.is !== 'ready') return <LoadingState />;
  const { client, channel } = conversation;
  const { MessagingChat } = getKitViews();
  return <MessagingChat key={channel.cid} client={client} channel={channel} {...others} />;
}
