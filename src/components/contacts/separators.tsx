import { useContext } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { ThemeContext } from '@/theme';

/** The line between two rows. */
export function ItemSeparator({ style }: { style?: StyleProp<ViewStyle> }) {
  const { theme } = useContext(ThemeContext);
  return <View style={[{ height: 1, backgroundColor: theme.colors.borderSoft }, style]} />;
}

/**
 * A separator that takes no space of its own, for lists whose rows otherwise have the same height. FlashList 2
 * ignores a difference of one point, and would place the next row over the separator.
 */
export function OverlappingSeparator({ style }: { style?: StyleProp<ViewStyle> }) {
  return <ItemSeparator style={[style, { marginTop: -1 }]} />;
}

interface SectionSeparatorProps {
  leadingItem?: unknown;
  trailingSection?: unknown;
  style?: StyleProp<ViewStyle>;
}

/** The line between two sections. It isn't rendered after the last section, or after a section without rows. */
export function SectionSeparator({ leadingItem, trailingSection, style }: SectionSeparatorProps) {
  return leadingItem && trailingSection ? <ItemSeparator style={style} /> : null;
}
