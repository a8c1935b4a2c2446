import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { useStylesContext } from '@/theme';

interface Props {
  /** By default, the bar has the full width. */
  length?: 'Short' | 'Medium' | 'Long' | 'ExtraLong';
  /** Style of the text that the bar replaces. */
  textStyle: StyleProp<TextStyle>;
}

/** Placeholder for a line of text. The bar contains a space, so that it is as high as the text at every font scale. */
export function PlaceholderBar({ length, textStyle }: Props) {
  const { item } = useStylesContext().styles.lists.default;
  return (
    <View aria-hidden style={[item.placeholderText, length && item[`placeholderText${length}`]]}>
      <Text numberOfLines={1} style={textStyle}>
        {'\u00A0'}
      </Text>
    </View>
  );
}
