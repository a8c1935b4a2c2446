import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { useMessageContext } from 'stream-chat-expo';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { chatTestIds } from '../testIds';
import { reactionData } from './reactionData';

const themedStyles = ({ colors, text }: AppTheme) =>
  StyleSheet.create({
    list: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'flex-start',
      gap: 4,
      height: 28,
      paddingHorizontal: 6,
      borderRadius: 14,
      backgroundColor: applyColorManipulations(colors.platform.surface2, { opacity: 10 }),
    },
    reaction: { flexDirection: 'row', alignItems: 'center' },
    count: { ...text.caption1, color: colors.platform.onLight },
  });

/** The reactions to a message and their numbers, without names. A tap opens the message's menu. */
export function MessageReactions({ style }: { style?: StyleProp<ViewStyle> }) {
  const { message, onLongPress, preventPress } = useMessageContext();
  const styles = useThemedStyles(themedStyles);
  const given = reactionData
    .map((reaction) => ({ ...reaction, count: message.reaction_groups?.[reaction.type]?.count ?? 0 }))
    .filter(({ count }) => count > 0);
  if (given.length === 0) return null;

  return (
    <Pressable
      {...injectTestId(chatTestIds.REACTIONS)}
      role="button"
      disabled={preventPress}
      onPress={(event) => onLongPress({ emitter: 'reactionList', event })}
      style={[styles.list, style]}
    >
      {given.map(({ type, Icon, count }) => (
        <View key={type} style={styles.reaction}>
          <Icon />
          {count > 1 && (
            <Text maxFontSizeMultiplier={1.5} style={styles.count}>
              {count}
            </Text>
          )}
        </View>
      ))}
    </Pressable>
  );
}
