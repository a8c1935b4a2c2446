import type { ComponentProps, Ref } from 'react';
import { Animated, type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import { useStylesContext } from '@/theme';

interface Props extends Omit<TextProps, 'style' | 'children'> {
  text: string;
  /** Positions the tooltip. May contain animated values. */
  containerStyle?: ComponentProps<typeof Animated.View>['style'];
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<Text>;
}

export function Tooltip({ text, containerStyle, textStyle, ...others }: Props) {
  const styles = useStylesContext().styles.tooltip;
  return (
    <Animated.View style={[styles.container, containerStyle]}>
      <Text
        accessibilityLabel={text}
        maxFontSizeMultiplier={1.5}
        {...others}
        style={[styles.text, textStyle]}
      >
        {text}
      </Text>
    </Animated.View>
  );
}
