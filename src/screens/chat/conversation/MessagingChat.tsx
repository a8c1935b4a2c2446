import { useContext, useMemo } from 'react';
import type { Channel, StreamChat } from 'stream-chat';
import { type ChannelProps, getGroupStyle, MessageComposer, useChannelContext } from 'stream-chat-expo';
import { useLocale } from '@/localization/LocaleContext';
import type { ConversationAttendee } from '@/navigation/routeParams';
import { useKeyboardVerticalOffset } from '@/shared/messaging/streamChatPatches/ChatKeyboardView';
import { formatPerson } from '@/shared/people/formatPerson';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { getGroupChannelMembers, isGroupChannel } from '../channelMembers';
import { MESSAGE_ACTIONS } from '../chatConstants';
import { ChatComponent } from '../common/ChatComponent';
import { ChatMessageList } from '../common/ChatMessageList';
import { ConversationParticipantsContext } from './ConversationParticipantsContext';
import { MessagingMessageSimple } from './MessagingMessageSimple';
import { RecipientPreview } from './RecipientPreview';
import { useMessagingAnalytics } from './useMessagingAnalytics';

export interface MessagingChatProps {
  client: StreamChat;
  channel: Channel;
  attendee: ConversationAttendee;
  attendeeIsVisible?: boolean;
  /** Height of what the screen has above the chat in addition to a usual header, in points. */
  keyboardOffset?: number;
  testID?: string;
}

function ConversationStart() {
  const { channel } = useChannelContext();
  const { recipient } = useContext(ConversationParticipantsContext);
  const group = isGroupChannel(channel) ? getGroupChannelMembers(channel.state.members) : undefined;
  return <RecipientPreview recipient={recipient} groupMemberNames={group?.attendeeNames} />;
}

const ACTIONS = { own: [MESSAGE_ACTIONS.EDIT, MESSAGE_ACTIONS.COPY, MESSAGE_ACTIONS.DELETE] };

// `ConversationStart` is the footer of the list of messages. stream-chat-expo 9 renders no list for a channel without
// messages, so it is also the empty state.
const COMPONENTS = { MessageItemView: MessagingMessageSimple, EmptyStateIndicator: ConversationStart };

/** Deleted messages are not rendered, so a group of messages ends before them. */
const getMessageGroupStyle: ChannelProps['getMessageGroupStyle'] = ({ nextMessage, ...run }) =>
  getGroupStyle({ ...run, nextMessage: nextMessage?.type === 'deleted' ? undefined : nextMessage });

const LIST = { ListFooterComponentStyle: { flexGrow: 1 }, contentContainerStyle: { flexGrow: 1 } };

/** The messages of a conversation, and the input. */
export function MessagingChat({
  client,
  channel,
  attendee,
  attendeeIsVisible,
  keyboardOffset = 0,
  testID = 'messaging-chat',
}: MessagingChatProps) {
  const { translate } = useLocale();
  const keyboardVerticalOffset = useKeyboardVerticalOffset();
  const { profile: sender } = useUserInfo();
  const recipientName = formatPerson.fullName({ person: attendee, translate });
  const partners = useMemo(() => {
    const recipient = attendeeIsVisible ? attendee : { ...attendee, profileImageUrl: undefined };
    return { sender, recipient, recipientName };
  }, [sender, attendee, attendeeIsVisible, recipientName]);
  useMessagingAnalytics(channel, client.user?.attendeeId);

  return (
    <ConversationParticipantsContext value={partners}>
      <ChatComponent
        client={client}
        channelProps={{ channel, getMessageGroupStyle }}
        components={COMPONENTS}
        fullName={recipientName}
        messageActionsList={ACTIONS}
        keyboardOffset={keyboardVerticalOffset + keyboardOffset}
        testID={testID}
        messageContent={
          <>
            <ChatMessageList FooterComponent={ConversationStart} additionalFlatListProps={LIST} />
            <MessageComposer />
          </>
        }
      />
    </ConversationParticipantsContext>
  );
}
