import { Pressable, StyleSheet, View } from 'react-native';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import type { AppTheme } from '@/theme';
import { reactionData } from './reactionData';

interface Props {
  ownReactionTypes: readonly string[];
  onToggle: (type: string) => void;
}

const themedStyles = ({ colors }: AppTheme) =>
  StyleSheet.create({
    list: { flexDirection: 'row', padding: 4, borderRadius: 26, backgroundColor: colors.base },
    choice: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
    own: { backgroundColor: colors.borderSoft },
  });

/** The reactions that the menu of a message offers. */
export function OverlayReactionList({ ownReactionTypes, onToggle }: Props) {
  const styles = useThemedStyles(themedStyles);
  return (
    <View style={styles.list}>
      {reactionData.map(({ type, Icon }) => (
        <Pressable
          key={type}
          {...injectTestId(`reaction-${type}`)}
          role="checkbox"
          aria-checked={ownReactionTypes.includes(type)}
          onPress={() => onToggle(type)}
          style={[styles.choice, ownReactionTypes.includes(type) && styles.own]}
        >
          <Icon />
        </Pressable>
      ))}
    </View>
  );
}
