import { useContext } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useChannelContext, useMessageContext } from 'stream-chat-expo';
import { Icon } from '@/components/icons/Icon';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, applyColorManipulations, getTextColorOnDarkOrLight, useStylesContext } from '@/theme';
import { ChatAvatar } from '../ChatAvatar';
import { isGroupChannel } from '../channelMembers';
import { getDeliveryStatus } from '../common/messageActions';
import { ResendButton } from '../common/ResendButton';
import { MessageReactions } from '../reactions/MessageReactions';
import { getSenderName } from '../senderName';
import { chatTestIds } from '../testIds';
import { ConversationParticipantsContext } from './ConversationParticipantsContext';
import {
  findReader,
  getFooterAccessibilityLabel,
  getMessageAccessibilityLabel,
} from './messageAccessibilityLabels';

/** Width of an avatar with its margin, in points. */
const INDENT = 42;

const themedStyles = (theme: AppTheme) => {
  const { action, platform } = theme.colors;
  return StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'flex-end', marginTop: 2 },
    bubble: {
      flexShrink: 1,
      maxWidth: '75%',
      marginRight: 8,
      paddingHorizontal: 14,
      borderRadius: 18,
      backgroundColor: applyColorManipulations(platform.surface2, { opacity: 7 }),
    },
    ownBubble: { backgroundColor: applyColorManipulations(action, { opacity: 15 }) },
    undelivered: { opacity: 0.6 },
    below: { flexDirection: 'row', alignItems: 'center', gap: 8, marginHorizontal: INDENT + 8, marginTop: 2 },
    own: { justifyContent: 'flex-end' },
    footer: { flexDirection: 'row', alignItems: 'center' },
    time: { ...theme.text.caption1, color: getTextColorOnDarkOrLight(theme, false, 70) },
    tick: { width: 14, height: 14, marginLeft: 4 },
    secondTick: { width: 14, height: 14, marginLeft: -9 },
    read: { color: action },
  });
};

/** The sender's avatar. Successive messages by one sender have only one, beside the last of them. */
function MessageAvatar() {
  const { message, channel, isMyMessage, lastGroupMessage } = useMessageContext();
  const { sender, recipient } = useContext(ConversationParticipantsContext);
  const avatarStyles = useStylesContext().styles.messaging.messageAvatar;
  if (!lastGroupMessage) return <View style={avatarStyles.hiddenAvatar} />;
  const other = isGroupChannel(channel) ? (message.user ?? {}) : recipient;
  return <ChatAvatar person={isMyMessage ? sender : other} avatarStyles={avatarStyles} size={32} />;
}

function MessageText() {
  const { message } = useMessageContext();
  const { messageText } = useStylesContext().styles.messaging;
  return (
    <Text {...injectTestId(chatTestIds.MESSAGE_TEXT)} maxFontSizeMultiplier={2} style={messageText}>
      {message.text?.trim()}
    </Text>
  );
}

function MessagingMessageFooter() {
  const { message, isMyMessage: isMine = false } = useMessageContext();
  const { channel } = useChannelContext();
  const partners = useContext(ConversationParticipantsContext);
  const { translate, formatTime } = useLocale();
  const styles = useThemedStyles(themedStyles);
  const time = formatTime(message.created_at, { hour: 'numeric', minute: '2-digit' });
  const reader = isMine ? findReader(message, channel.state.read) : undefined;
  const isRead = !!reader;
  const readerName = isGroupChannel(channel) && getSenderName(reader, translate);
  const recipientName = readerName || partners.recipientName;
  const { color } = isRead ? styles.read : styles.time;
  return (
    <View
      {...injectTestId(chatTestIds.MESSAGE_FOOTER)}
      accessible
      role="group"
      aria-label={getFooterAccessibilityLabel({ isMine, isRead, time, recipientName }, translate)}
      style={styles.footer}
    >
      <Text maxFontSizeMultiplier={2} style={styles.time}>
        {time}
      </Text>
      {isMine && <Icon name="checkmark_small" color={color} style={styles.tick} />}
      {isRead && <Icon name="checkmark_small" color={color} style={styles.secondTick} />}
    </View>
  );
}

/** One message of a conversation. Only its text is shown, and no attachments. */
export function MessagingMessageSimple() {
  const {
    message,
    channel,
    isMyMessage: isMine = false,
    lastGroupMessage,
    onLongPress,
  } = useMessageContext();
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  if (message.type === 'deleted' || !message.text) return null;

  const isLastOfRun = !!lastGroupMessage;
  const delivery = getDeliveryStatus(message);
  const isLastOfChannel = channel.state.messages.at(-1)?.id === message.id;
  return (
    <View
      {...injectTestId('message-simple-wrapper')}
      style={isLastOfRun && { marginBottom: isLastOfChannel ? 30 : 8 }}
    >
      <View style={[styles.row, isMine && styles.own]}>
        {!isMine && <MessageAvatar />}
        <Pressable
          role="button"
          aria-label={getMessageAccessibilityLabel(message, { isMine, isLastOfRun }, translate)}
          accessibilityActions={[{ name: 'longpress', label: translate('Universal-Menu') }]}
          onAccessibilityAction={() => onLongPress({ emitter: 'messageContent' })}
          onLongPress={(event) => onLongPress({ emitter: 'messageContent', event })}
          style={[styles.bubble, isMine && styles.ownBubble, delivery !== 'delivered' && styles.undelivered]}
        >
          <MessageText />
        </Pressable>
        {isMine && <MessageAvatar />}
      </View>
      <View style={[styles.below, isMine && styles.own]}>
        <MessageReactions />
        {delivery === 'delivered' && isLastOfRun && <MessagingMessageFooter />}
        <ResendButton />
      </View>
    </View>
  );
}
