import { useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ThemeContext } from '@/theme';

/** The line between two rows. */
export function ItemSeparator({ style }: { style?: StyleProp<ViewStyle> }) {
  const { theme } = useContext(ThemeContext);
  return <View style={[{ height: 1, backgroundColor: theme.colors.borderSoft }, style]} />;
}

/**
 * For a list whose rows are alike but for the line. Such a list overlooks that a row is one point higher
 * than it thought, and lays the next one over the line, so this one takes no room.
 */
export function InlaidSeparator({ style }: { style?: StyleProp<ViewStyle> }) {
  return <ItemSeparator style={[style, { marginTop: -1 }]} />;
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
