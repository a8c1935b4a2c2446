import { memo, useCallback, useMemo, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { LocalMessage } from 'stream-chat';
import { type ChannelProps, MessageComposer } from 'stream-chat-expo';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import type { RouteParams } from '@/navigation/routeParams';
import { useKeyboardVerticalOffset } from '@/shared/messaging/streamChatPatches/ChatKeyboardView';
import { ChatComponent } from '../../common/ChatComponent';
import { ChatMessageList } from '../../common/ChatMessageList';
import { ChatAttachButton } from '../../images/ChatAttachButton';
import { useChatImageUpload } from '../../images/useChatImageUpload';
import { ChatEmptyMessageState } from '../chatEmptyStates';
import { ChatClosingWarningToast } from './ChatClosingWarningToast';
import {
  ChatImageLoadingFailedIndicator,
  ChatImageLoadingIndicator,
  ChatMessageSimple,
} from './ChatMessageSimple';
import { ChatThreadFooter } from './ChatThreadFooter';
import { getDiscussionActions } from './messageRules';
import { OpenThreadContext } from './OpenThreadContext';

type ThreadRoute = RouteParams['ChatThread'];

export interface ChatChannelViewProps
  extends Pick<ThreadRoute, 'chatClient' | 'channel' | 'setThread'>,
    Omit<ThreadRoute['additionalProps'], 'title'> {
  /** The message whose thread is open. While it is set, the discussion below that thread is inactive. */
  thread: LocalMessage | null;
  isThread?: boolean;
  testID: string;
}

const Nothing = () => null;

const InputButtons = () => <ChatAttachButton />;

const COMPONENTS = {
  EmptyStateIndicator: ChatEmptyMessageState,
  ImageLoadingFailedIndicator: ChatImageLoadingFailedIndicator,
  ImageLoadingIndicator: ChatImageLoadingIndicator,
  MessageItemView: ChatMessageSimple,
};

const STYLE = {
  messageItemView: {
    gallery: { galleryContainer: { gap: 0, marginTop: 8, borderRadius: 14, overflow: 'hidden' } },
  },
} as const;

const CONTENT: ChannelProps['messageContentOrder'] = ['text', 'gallery'];

const THREAD_OPTIONS = { threadList: true, overrideOwnCapabilities: { uploadFile: true } };

/** The chat of a discussion, or one of its threads. */
export function ChatChannelView(props: ChatChannelViewProps) {
  const { bottom } = useSafeAreaInsets();
  const [textHeight, setTextHeight] = useState(0);
  return (
    <>
      <Messages {...props} onTextHeight={setTextHeight} />
      <ChatClosingWarningToast
        endDate={props.endDate}
        inputBoxHeight={textHeight + bottom}
        channelId={props.channel.id}
      />
    </>
  );
}

/** Memoized, so that it doesn't render again when the input grows. */
const Messages = memo(function Messages({
  chatClient,
  channel,
  entity,
  isThread = false,
  thread,
  setThread,
  withImageUpload,
  endDate,
  onTextHeight,
  testID,
}: ChatChannelViewProps & { onTextHeight: (height: number) => void }) {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const keyboardVerticalOffset = useKeyboardVerticalOffset();
  const { upload } = useChatImageUpload(entity.type.toLowerCase(), entity.id);

  const doFileUploadRequest = useCallback<NonNullable<ChannelProps['doFileUploadRequest']>>(
    async (file) => {
      const uploaded = 'uri' in file && (await upload(file));
      if (!uploaded) throw new Error('The picture has no URL');
      return uploaded;
    },
    [upload],
  );

  function openThread(message: LocalMessage): void {
    setThread(message);
    const additionalProps = { withImageUpload, endDate, entity, title: translate('Thread-Reply-Title') };
    NavigationActions.openDiscussionThread(eventId, chatClient, channel, message, setThread, additionalProps);
  }

  const textInputProps = useMemo(
    () => ({
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => onTextHeight(nativeEvent.layout.height),
      ...(isThread && { autoFocus: true, placeholder: translate('Chat-Options-Reply') }),
    }),
    [isThread, translate, onTextHeight],
  );

  return (
    <OpenThreadContext value={isThread ? undefined : openThread}>
      <ChatComponent
        client={chatClient}
        channelProps={{
          channel,
          thread,
          doFileUploadRequest,
          allowThreadMessagesInChannel: false,
          forceAlignMessages: 'left',
          messageContentOrder: CONTENT,
          ...(isThread && THREAD_OPTIONS),
        }}
        components={{
          ...COMPONENTS,
          ...(withImageUpload && { InputButtons }),
          ...(isThread && { InlineDateSeparator: Nothing }),
        }}
        messageActionsList={getDiscussionActions(isThread, !!channel.state.membership.is_moderator)}
        onReply={openThread}
        textInputProps={textInputProps}
        style={STYLE}
        keyboardOffset={keyboardVerticalOffset}
        testID={testID}
        messageContent={
          <>
            <ChatMessageList {...(isThread && { threadList: true, FooterComponent: ChatThreadFooter })} />
            <MessageComposer threadList={isThread} />
          </>
        }
      />
    </OpenThreadContext>
  );
});
