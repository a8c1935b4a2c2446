import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { useStylesContext } from '@/theme';

interface Props {
  /** Without one, the bar takes the whole width. */
  length?: 'Short' | 'Medium' | 'Long' | 'ExtraLong';
  /** Of the line that the bar stands for. */
  textStyle: StyleProp<TextStyle>;
}

/** Stands in for a line of text. It holds a blank, and so is as high as that line at every font scale. */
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
