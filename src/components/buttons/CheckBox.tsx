import { useContext, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { type AppTheme, isReadable, ThemeContext, useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { pressOnSpace } from './pressOnSpace';

interface Props {
  value?: boolean;
  disabled?: boolean;
  label?: string;
  /** Called after each press, with the value before the press. */
  onValueChange?: (previous: boolean) => void;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

/**
 * Returns the colors for a dark block. The style table is made for light backgrounds, so its colors would be
 * invisible there.
 */
const getDarkBlockStyles = ({ colors }: AppTheme) => {
  const look = (color: string) => ({
    text: { color },
    box: { borderColor: color, backgroundColor: 'transparent' },
    checkMark: color,
  });
  return colors.baseIsDark
    ? { enabled: look(colors.fontBase), disabled: look(colors.fontDisabled) }
    : undefined;
};

type CheckBoxStyles = ReturnType<typeof useStylesContext>['styles']['buttons']['checkBox'];

/**
 * Returns the styles of a checked box. On the white pages of a dark event, the fill from the style table would be
 * invisible.
 */
function getCheckedStyles({ filled, checkMark }: CheckBoxStyles, { colors }: AppTheme) {
  if (isReadable(filled.backgroundColor, colors.base)) return { filled, checkMark };
  return {
    filled: { backgroundColor: colors.action, borderColor: colors.action },
    checkMark: { color: colors.fontActionContained },
  };
}

/** A check box. Without a `value`, it keeps its own state. */
export function CheckBox({
  value,
  disabled = false,
  label,
  onValueChange,
  style,
  accessibilityLabel,
  testID = 'CheckBox',
}: Props) {
  const look = useStylesContext().styles.buttons.checkBox;
  const [ownValue, setOwnValue] = useState(false);
  const isChecked = value ?? ownValue;
  const { theme } = useContext(ThemeContext);
  const { unfilled } = disabled ? look.disabled : look;
  const { filled, checkMark } = disabled ? look.disabled : getCheckedStyles(look, theme);
  const darkBlockLook = useThemedStyles(getDarkBlockStyles)?.[disabled ? 'disabled' : 'enabled'];

  const toggle = () => {
    setOwnValue(!isChecked);
    onValueChange?.(isChecked);
  };

  return (
    <View style={[look.container, style]}>
      <Pressable
        role="checkbox"
        aria-checked={isChecked}
        aria-label={accessibilityLabel ?? label}
        disabled={disabled}
        hitSlop={15}
        onPress={toggle}
        {...(!disabled && pressOnSpace(toggle))}
        {...injectTestId(testID)}
      >
        <View style={[look.box, isChecked ? filled : unfilled, darkBlockLook?.box]}>
          {isChecked ? (
            <Icon
              name="checkmark_small"
              color={darkBlockLook?.checkMark ?? checkMark.color}
              style={look.checkMark.size}
            />
          ) : null}
        </View>
      </Pressable>
      <Text
        accessible={Boolean(label)}
        aria-disabled={disabled}
        maxFontSizeMultiplier={2}
        style={[look.text, styles.label, disabled ? look.disabled.text : undefined, darkBlockLook?.text]}
        {...injectTestId(`${testID}-Text`)}
      >
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, marginVertical: 6, marginRight: 15, textAlign: 'left' },
});
