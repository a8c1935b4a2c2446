import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useThemedStyles } from '@/components/useThemedStyles';
import { type AppTheme, getTextColor } from '@/theme';

const themedStyles = (theme: AppTheme) =>
  StyleSheet.create({
    badge: {
      width: 48,
      height: 48,
      borderRadius: 24,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.colors.secondary,
    },
    icon: { color: getTextColor(theme, theme.colors.secondary) },
  });

/** The icon that groups have in place of an avatar. */
export function GroupBadge() {
  const styles = useThemedStyles(themedStyles);
  return (
    <View style={styles.badge}>
      <Icon name="group_message" color={styles.icon.color} />
    </View>
  );
}
