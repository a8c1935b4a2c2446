import { useContext } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { getTextColor, ThemeContext, useStylesContext } from '@/theme';
import { injectTestId } from '../testIds';

interface Props {
  text?: string;
  /** The color behind the label. */
  backgroundColor: string;
  styleOverride?: StyleProp<ViewStyle>;
}

/** A label above a list that says how the list is sorted or filtered. */
export function SortLabel({ text, backgroundColor, styleOverride }: Props) {
  const { theme } = useContext(ThemeContext);
  const styles = useStylesContext().styles.lists.default.headerSorting;
  const color = getTextColor(theme, backgroundColor, styles.text.color.opacity);
  return (
    <View {...injectTestId('sort-label')} style={[styles.container, styleOverride]}>
      <Text
        {...injectTestId('sort-label-filter')}
        numberOfLines={1}
        maxFontSizeMultiplier={1.5}
        style={{ ...styles.text, color }}
      >
        {text}
      </Text>
    </View>
  );
}
