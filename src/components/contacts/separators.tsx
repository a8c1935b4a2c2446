import { useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ThemeContext } from '@/theme';

/** The line between two rows. */
export function ItemSeparator({ style }: { style?: StyleProp<ViewStyle> }) {
  const { theme } = useContext(ThemeContext);
  return <View style={[{ height: 1, backgroundColor: theme.colors.borderSoft }, style]} />;
}

interface SectionSeparatorProps {
  leadingItem?: unknown;
  trailingSection?: unknown;
  style?: StyleProp<ViewStyle>;
}

/** The line between two sections. Nothing stands after the last one, or after one without rows. */
export function SectionSeparator({ leadingItem, trailingSection, style }: SectionSeparatorProps) {
  return leadingItem && trailingSection ? <ItemSeparator style={style} /> : null;
}
