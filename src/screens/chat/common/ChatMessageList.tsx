import { useContext, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  MessageList,
  type MessageListProps,
  NetworkDownIndicator,
  useChannelContext,
  useChatContext,
  usePaginatedMessageListContext,
  useThreadContext,
  useTypingContext,
} from 'stream-chat-expo';
import { ItemSeparator } from '@/components/contacts/separators';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { Logger } from '@/services/logging/logger';
import { useLoadMore, useLoadMoreThread } from '@/shared/messaging/streamChatPatches/useLoadMore';
import { type AppTheme, getTextColorOnDarkOrLight } from '@/theme';
import { getSenderName } from '../senderName';
import { chatTestIds } from '../testIds';
import { ChatTestIdContext } from './ChatTestIdContext';

const logger = new Logger('ChatMessageList');

const KEEP_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 10 };
const DATE_PARTS = {
  weekday: 'long',
  month: 'short',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
} as const;

const themedStyles = (theme: AppTheme) => {
  const color = getTextColorOnDarkOrLight(theme, false, 70);
  return StyleSheet.create({
    separator: { gap: 8, paddingVertical: 12 },
    date: { ...theme.text.body2, color, textAlign: 'center' },
    typing: { ...theme.text.caption1, color },
  });
};

/**
 * Loads older messages at the end of the list in browsers. stream-chat-expo 9 does so when the user stops dragging,
 * which lists in browsers don't report.
 */
function useOlderMessagesInBrowser(
  loadMoreThread: () => Promise<void>,
  isThread = false,
): MessageListProps['additionalFlatListProps'] {
  const { loadMore } = usePaginatedMessageListContext();
  const { threadHasMore } = useThreadContext();
  if (operatingSystem !== 'web' || (isThread && !threadHasMore)) return {};
  const load = isThread ? loadMoreThread : loadMore;
  return {
    onEndReached: () => void load().catch((error) => logger.warn(`Could not load older messages: ${error}`)),
  };
}

/**
 * Marks the channel as read when the user scrolls down to the newest messages. stream-chat-expo 9 does so only for
 * messages that arrive while the newest ones are visible.
 */
function useReadAtNewest(): MessageListProps['onListScroll'] {
  const { channel, markRead } = useChannelContext();
  return ({ nativeEvent }) => {
    const isAtNewest = nativeEvent.contentOffset.y <= KEEP_PLACE.autoscrollToTopThreshold;
    if (isAtNewest && channel.countUnread() > 0) markRead();
  };
}

/** Scrolls to the user's new reply in a thread. stream-chat-expo 9 does so only outside of threads. */
function useOwnReplyInSight(isThread = false): MessageListProps['setFlatListRef'] {
  const { client } = useChatContext();
  const { threadMessages } = useThreadContext();
  const list = useRef<Parameters<NonNullable<MessageListProps['setFlatListRef']>>[0]>(null);
  const last = threadMessages.at(-1);
  const isNew = isThread && last?.status === 'sending' && last.user?.id === client.userID;
  const newReply = isNew ? last.id : undefined;
  useEffect(() => {
    if (!newReply) return;
    // The list has to render the reply first.
    const timer = setTimeout(() => list.current?.scrollToOffset({ offset: 0 }));
    return () => clearTimeout(timer);
  }, [newReply]);
  return (shown) => {
    list.current = shown;
  };
}

/** The list of messages. It keeps its position when messages arrive, unless it shows the newest ones. */
export function ChatMessageList({ additionalFlatListProps, ...others }: MessageListProps) {
  const { testID } = useContext(ChatTestIdContext);
  const loadMoreThread = useLoadMoreThread();
  const olderMessages = useOlderMessagesInBrowser(loadMoreThread, others.threadList);
  const readAtNewest = useReadAtNewest();
  const setList = useOwnReplyInSight(others.threadList);
  const loadMore = useLoadMore();
  return (
    <>
      {/* Rendered here, since stream-chat-expo 9 would cover the first message with it. */}
      <NetworkDownIndicator />
      <MessageList
        loadMore={loadMore}
        loadMoreThread={loadMoreThread}
        onListScroll={others.threadList ? undefined : readAtNewest}
        {...others}
        setFlatListRef={setList}
        additionalFlatListProps={{
          testID: `${testID}-scroll-view`,
          maintainVisibleContentPosition: KEEP_PLACE,
          // iPhones have no back button that would close the keyboard.
          keyboardDismissMode: operatingSystem === 'ios' ? 'on-drag' : 'none',
          ...olderMessages,
          ...additionalFlatListProps,
        }}
      />
    </>
  );
}

export function ChatDateSeparator({ date, testID = 'date-separator' }: { date?: Date; testID?: string }) {
  const { formatDateTime } = useLocale();
  const styles = useThemedStyles(themedStyles);
  if (!date) return null;
  return (
    <View {...injectTestId(testID)} style={styles.separator}>
      <ItemSeparator />
      <Text {...injectTestId(`${testID}-text`)} maxFontSizeMultiplier={2} style={styles.date}>
        {formatDateTime(date, DATE_PARTS, { ignoreTimeZoneHandling: true })}
      </Text>
    </View>
  );
}

/** Shows the name of the user who is typing, since groups and discussions have several members. */
export function ChatTypingIndicator() {
  const { translate } = useLocale();
  const { client } = useChatContext();
  const { thread } = useThreadContext();
  const { typing = {} } = useTypingContext();
  const styles = useThemedStyles(themedStyles);
  const writer = Object.values(typing).find(
    ({ user, parent_id }) => user?.id !== client.userID && (parent_id ?? undefined) === thread?.id,
  )?.user;
  const fullName = getSenderName(writer, translate);
  if (!fullName) return null;
  return (
    <Text {...injectTestId(chatTestIds.TYPING)} numberOfLines={1} style={styles.typing}>
      {translate('AttendeeMessages-TypingIndicator', { fullName })}
    </Text>
  );
}
