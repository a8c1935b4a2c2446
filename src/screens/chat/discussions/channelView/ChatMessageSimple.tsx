/*
 * Lays out one message of a discussion as a row, with the avatar beside a column of sender, text,
 * pictures, reactions, resend button and replies. The parts defined here read the message from the
 * chat kit's message context instead of receiving it as a prop, so they have to be rendered within
 * that context. They share one style sheet made from the theme, which also serves the two image
 * indicators.
 */
import { useContext } from 'react';
import { type GestureResponderEvent, Pressable, StyleSheet, Text, View } from 'react-native';
import { useMessageContext } from 'stream-chat-expo';
import { Badge1 } from '@/components/badges/badgePresets';
import { SmallSpinner } from '@/components/spinners/SmallSpinner';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { useLocale } from '@/localization/LocaleContext';
import type { AppTheme } from '@/theme';
import { ChatAvatar } from '../../ChatAvatar';
import { getDeliveryStatus } from '../../common/messageActions';
import { ResendButton } from '../../common/ResendButton';
import { CustomGallery } from '../../images/CustomGallery';
import { MessageReactions } from '../../reactions/MessageReactions';
import { getSenderName } from '../../senderName';
import { discussionTestIds } from '../testIds';
import { ChatMessageReplies } from './ChatMessageReplies';
import { isSentByModerator } from './messageRules';
import { OpenThreadContext } from './OpenThreadContext';

const { MESSAGE, MESSAGE_TEXT } = discussionTestIds;

/**
 * Without `as const`, the values would widen to `string`, which the style types don't accept.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * `ChatAvatar` receives this whole sheet as `avatarStyles`, so entries that aren't referenced by
 * name here, such as `monogram`, can't be renamed or removed without checking that component.
 */
const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    row: { flexDirection: 'row', gap: 8, paddingVertical: 4 },
    column: { flex: 1, alignItems: 'flex-start' },
    avatar: centered,
    avatarBackground: { backgroundColor: colors.primary },
    monogram: text.caption1Active,
    header: { alignItems: 'flex-start', maxWidth: '100%', gap: 4, paddingTop: 6, paddingBottom: 4 },
    name: { ...text.h6, color: colors.platform.onLight, maxWidth: '100%' },
    textButton: { alignSelf: 'stretch' },
    text: { ...text.body2, color: colors.platform.onLight },
    faint: { opacity: 0.7 },
    reactions: { marginTop: 8 },
    picture: { ...StyleSheet.absoluteFill, ...centered, backgroundColor: colors.accent },
  });

function ChatMessageAvatar({ testID }: { testID: string }) {
  // A message without a user gives two undefined names instead of throwing.
  const { firstName, lastName } = useMessageContext().message.user ?? {};
  const styles = useThemedStyles(themedStyles);
  return <ChatAvatar person={{ firstName, lastName }} avatarStyles={styles} size={32} testID={testID} />;
}

function ChatMessageHeader({ testID }: { testID: string }) {
  const { message, channel } = useMessageContext();
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  // The badge is part of the header, so a message without a sender name shows no moderator mark
  // either.
  const sender = getSenderName(message.user, translate);
  if (!sender) return null;
  return (
    <View {...injectTestId(testID)} style={styles.header}>
      <Text maxFontSizeMultiplier={2} style={styles.name}>
        {sender}
      </Text>
      {isSentByModerator(message, channel.state.members) && (
        <View>
          <Badge1 testID={`${testID}-moderator-tag`}>{translate('Chat-Moderator-Label')}</Badge1>
        </View>
      )}
    </View>
  );
}

/**
 * The text is faint while it is pressed, and also as long as its delivery status is anything but
 * 'delivered'.
 */
function ChatMessageText() {
  const { message, preventPress, onLongPress } = useMessageContext();
  const { translate } = useLocale();
  const styles = useThemedStyles(themedStyles);
  // Text that consists only of whitespace becomes empty here, so no blank button is rendered for
  // it.
  const text = message.text?.trim();
  if (!text) return null;
  // A long press passes its gesture event. The accessibility action has none and calls this
  // without it, so that screen readers reach the same handler.
  const openMenu = (event?: GestureResponderEvent) => onLongPress({ emitter: 'messageContent', event });
  return (
    <Pressable
      {...injectTestId(`${MESSAGE_TEXT}-button`)}
      role="button"
      aria-label={text}
      disabled={preventPress}
      accessibilityActions={[{ name: 'longpress', label: translate('Universal-Menu') }]}
      onAccessibilityAction={() => openMenu()}
      onLongPress={openMenu}
      style={({ pressed }) => [
        styles.textButton,
        (pressed || getDeliveryStatus(message) !== 'delivered') && styles.faint,
      ]}
    >
      <Text {...injectTestId(MESSAGE_TEXT)} maxFontSizeMultiplier={2} style={styles.text}>
        {text}
      </Text>
    </Pressable>
  );
}

/** One message of a discussion. The user's own messages are on the left, too. */
export function ChatMessageSimple() {
  const { message } = useMessageContext();
  const styles = useThemedStyles(themedStyles);
  // Without a provider the context is undefined. Then `ChatMessageReplies` isn't mounted at all,
  // so no replies are requested either.
  const hasThreads = !!useContext(OpenThreadContext);
  // `needsAnotherPage` relies on deleted messages taking up no space. If they were rendered here,
  // its limits would have to change.
  if (message.type === 'deleted') return null;
  return (
    <View {...injectTestId(MESSAGE)} style={styles.row}>
      <ChatMessageAvatar testID={`${MESSAGE}-avatar`} />
      <View style={styles.column}>
        <ChatMessageHeader testID={`${MESSAGE}-header`} />
        <ChatMessageText />
        <CustomGallery />
        <MessageReactions style={styles.reactions} />
        <ResendButton />
        {hasThreads && <ChatMessageReplies />}
      </View>
    </View>
  );
}

/**
 * Fills its parent with the accent colour and centres the spinner in it, because `picture` is
 * positioned absolutely.
 */
export function ChatImageLoadingIndicator() {
  const styles = useThemedStyles(themedStyles);
  return (
    <View style={styles.picture}>
      <SmallSpinner />
    </View>
  );
}

/**
 * Keeps the same coloured area as during loading, but without the spinner, so a failed image
 * doesn't look as if it were still on its way.
 */
export function ChatImageLoadingFailedIndicator() {
  const styles = useThemedStyles(themedStyles);
  return <View style={styles.picture} />;
}
