import type { Ref } from 'react';
import {
  type ImageStyle,
  Pressable,
  type PressableProps,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon, type IconName } from '../icons/Icon';
import { SmallSpinner } from '../spinners/SmallSpinner';
import { injectTestId } from '../testIds';
import {
  BUTTON_DISABLED_OPACITY,
  type ButtonColorOptions,
  ButtonMode,
  ButtonSize,
  useButtonColors,
  useButtonStyles,
} from './buttonStyles';

export interface ButtonProps
  extends Omit<PressableProps, 'style' | 'children' | 'disabled'>,
    ButtonColorOptions {
  label?: string;
  mode?: ButtonMode;
  size?: ButtonSize;
  /** Whether the action is in progress. A spinner then replaces the label, and presses are ignored. */
  loading?: boolean;
  iconName?: IconName;
  rightIconName?: IconName;
  /** The color of the icon, if it is not that of the label. */
  tintColor?: string;
  /** Draws the icon in its own colors. */
  useOriginalColor?: boolean;
  uppercase?: boolean;
  /** Lets the label wrap. */
  multiline?: boolean;
  maxFontSizeMultiplier?: number;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  textCustomStyle?: StyleProp<TextStyle>;
  iconOverrideStyles?: StyleProp<ImageStyle>;
  ref?: Ref<View>;
}

const MIN_TOUCH_SIZE = 44;

/**
 * Returns the `hitSlop` that makes a low button's touch area 44 points high. A button without a fixed height is as
 * low as its label, and gets a fixed `hitSlop`.
 */
function getTouchSlop(style: StyleProp<ViewStyle>) {
  const { height } = StyleSheet.flatten(style) ?? {};
  if (typeof height !== 'number') return { top: 15, bottom: 15, left: 8, right: 8 };
  const missing = Math.max(MIN_TOUCH_SIZE - height, 0) / 2;
  return { top: missing, bottom: missing };
}

export function Button({
  label,
  accessibilityLabel = label,
  mode = ButtonMode.TEXT,
  size = ButtonSize.MEDIUM,
  disabled = false,
  loading = false,
  iconName,
  rightIconName,
  textColor,
  backgroundColor,
  tintColor,
  useOriginalColor,
  uppercase,
  multiline,
  maxFontSizeMultiplier = 1.5,
  style,
  contentStyle,
  textCustomStyle,
  iconOverrideStyles,
  testID,
  ...others
}: ButtonProps) {
  const look = useButtonStyles(mode, size);
  const colors = useButtonColors(mode, look, { disabled, textColor, backgroundColor });
  const height = look.container?.height;

  const icon = (name: IconName, besideLabel: ImageStyle) => (
    <Icon
      name={name}
      color={tintColor ?? colors.label}
      useOriginalColor={useOriginalColor}
      style={[look.icon, label ? besideLabel : styles.iconAlone, iconOverrideStyles]}
    />
  );

  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      aria-busy={loading}
      hitSlop={getTouchSlop([look.container, style])}
      {...others}
      disabled={disabled || loading}
      style={({ pressed }) => [
        look.container,
        styles.container,
        colors.fill ? { backgroundColor: colors.fill } : undefined,
        colors.outline ? { borderColor: colors.outline } : undefined,
        multiline && height ? [styles.growing, { minHeight: height }] : undefined,
        mode === ButtonMode.OUTLINED && disabled ? styles.faded : undefined,
        pressed ? styles.pressed : undefined,
        style,
      ]}
      {...(testID ? injectTestId(testID) : undefined)}
    >
      <View style={[styles.row, look.content, contentStyle]}>
        {loading ? (
          <View style={[StyleSheet.absoluteFill, styles.centered]}>
            <SmallSpinner color={colors.label} width={20} height={20} />
          </View>
        ) : null}
        {/* On Android, react-native-screens 4 crashes if a native view is added or removed while its screen closes
            (software-mansion/react-native-screens#4677). Without `collapsable`, a change of the opacity would do
            that. */}
        <View collapsable={false} style={[styles.row, loading ? styles.hidden : undefined]}>
          {iconName ? icon(iconName, styles.iconBefore) : null}
          {label ? (
            <Text
              numberOfLines={multiline ? undefined : 1}
              maxFontSizeMultiplier={maxFontSizeMultiplier}
              style={[
                look.text,
                styles.label,
                { color: colors.label },
                uppercase ? styles.uppercase : undefined,
                textCustomStyle,
              ]}
            >
              {label}
            </Text>
          ) : null}
          {rightIconName ? icon(rightIconName, styles.iconAfter) : null}
        </View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  container: { maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', flexShrink: 1 },
  label: { flexShrink: 1 },
  centered: { alignItems: 'center', justifyContent: 'center' },
  hidden: { opacity: 0 },
  faded: { opacity: BUTTON_DISABLED_OPACITY / 100 },
  pressed: { opacity: 0.6 },
  uppercase: { textTransform: 'uppercase' },
  growing: { height: 'auto', paddingVertical: 8 },
  iconAlone: { marginRight: 0 },
  iconBefore: { marginRight: 8 },
  iconAfter: { marginLeft: 8, marginRight: 0 },
});
