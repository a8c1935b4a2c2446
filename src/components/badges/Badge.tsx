import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { resolveTestId } from '../testIds';

interface BadgeVariantStyles {
  container?: StyleProp<ViewStyle>;
  text?: StyleProp<TextStyle>;
}

export interface BadgeStyles {
  default: BadgeVariantStyles;
  /** Styles that the `secondary` variant adds to the default ones. */
  secondary: BadgeVariantStyles;
}

export interface BadgeProps {
  children?: string;
  styles: BadgeStyles;
  variant?: string;
  numberOfLines?: number;
  testID?: string;
}

export function Badge({ children, styles, variant = 'primary', numberOfLines, testID }: BadgeProps) {
  const { container, text } = variant === 'secondary' ? styles.secondary : {};
  return (
    <View {...resolveTestId({ testID })} style={[styles.default.container, container]}>
      <Text
        {...resolveTestId({ testID }, '-text')}
        numberOfLines={numberOfLines}
        style={[styles.default.text, text]}
      >
        {children}
      </Text>
    </View>
  );
}
