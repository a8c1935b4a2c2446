/*
 * Draws a pill whose outer box carries the look while a press area inside it carries the behavior.
 * The icon stands before the text, or after it when an icon handler exists. On a selected chip
 * that trailing icon leaves the press area and becomes a second button beside it, so a tap reaches
 * just one of the two handlers. The pressed state is kept here because the box lies outside the
 * Pressable that detects the touch.
 */
import { type ReactNode, type Ref, useState } from 'react';
import {
  type GestureResponderEvent,
  type LayoutChangeEvent,
  Pressable,
  type PressableProps,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import type { AppTheme } from '@/theme';
import { getSelectedAriaProps } from '../buttons/getSelectedAriaProps';
import { Icon, type IconName } from '../icons/Icon';
import { resolveTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

export interface ChipProps extends Omit<PressableProps, 'onPress' | 'style' | 'children'> {
  text: string;
  icon?: IconName;
  selected?: boolean;
  onPress?: () => void;
  /** Moves the icon after the text. On a selected chip, the icon is a separate button with this handler. */
  onIconPress?: () => void;
  /** An alternative spelling of `accessibilityLabel`, which takes precedence. */
  accessibilitylabel?: string;
  /**
   * Used only for the separate icon button of a selected chip.
   */
  iconAccessibilityLabel?: string;
  iconAccessible?: boolean;
  additionalStyle?: StyleProp<ViewStyle>;
  /**
   * Reports the outer box, whose x is relative to the chip's parent. ChipsList uses it to find the
   * chip in the row.
   */
  onBoxLayout?: (event: LayoutChangeEvent) => void;
  /** The chip's main press area. */
  ref?: Ref<View>;
}

/** Extends the touch area over the chip's horizontal padding, and at most 4 points beyond the chip. */
const TOUCH_MARGIN = { top: 4, bottom: 4, left: 16, right: 16 };
/**
 * There is no left margin, because on that side the icon button meets the chip's main press area.
 */
const ICON_TOUCH_MARGIN = { top: 4, bottom: 4, right: 4 };

/**
 * The last two entries are plain color values, not styles. The icon and the text share one of
 * them, so both change color with the selection.
 */
const chipStyles = ({ colors, text }: AppTheme) =>
  ({
    box: {
      marginHorizontal: 4,
      justifyContent: 'center',
      flexDirection: 'row',
      height: 40,
      borderRadius: 20,
      backgroundColor: colors.chipBase,
    },
    withIcon: { paddingLeft: 12, paddingRight: 16 },
    withoutIcon: { paddingHorizontal: 12 },
    selected: { backgroundColor: colors.action },
    pressed: { backgroundColor: colors.chipActive },
    pressArea: { flexDirection: 'row', height: 40, alignItems: 'center', justifyContent: 'center' },
    text: { ...text.caption1Active, marginHorizontal: 8 },
    leadingIcon: { width: 24, height: 24 },
    trailingIconBox: { width: 40, height: 40, marginRight: -15, marginLeft: -10 },
    trailingIcon: { width: 13, height: 13, top: 13, left: 13 },
    baseColor: colors.chipTextBase,
    selectedColor: colors.fontActionContained,
  }) as const;

/** A pill with a short text, which can be selected. */
export function Chip({
  text,
  icon,
  selected = false,
  onPress,
  onIconPress,
  accessibilitylabel = text,
  accessibilityLabel = accessibilitylabel,
  iconAccessibilityLabel,
  iconAccessible = true,
  additionalStyle,
  onBoxLayout,
  testID,
  onPressIn,
  onPressOut,
  ...others
}: ChipProps) {
  const styles = useThemedStyles(chipStyles);
  const [isPressed, setIsPressed] = useState(false);
  const color = selected ? styles.selectedColor : styles.baseColor;

  // Returns a handler that updates the pressed look and then calls the caller's own one. That call
  // is needed because onPressIn and onPressOut are taken out of the props that are spread below.
  const report =
    (pressed: boolean, handler: typeof onPressIn) =>
    (event: GestureResponderEvent): void => {
      setIsPressed(pressed);
      handler?.(event);
    };

  // Has no element unless both an icon and its handler are given. The element serves two places
  // below, of which the selection picks one.
  const trailingIcon: ReactNode = icon && onIconPress && (
    <Icon name={icon} color={color} style={styles.trailingIcon} />
  );

  // Later styles win, so the pressed color overrides the selected one, and additionalStyle
  // overrides both. In the press area, the spread props carry the ref and can replace the role or
  // the touch margin, but not the press handlers that follow them.
  return (
    <View
      onLayout={onBoxLayout}
      style={[
        styles.box,
        icon ? styles.withIcon : styles.withoutIcon,
        selected && styles.selected,
        isPressed && styles.pressed,
        additionalStyle,
      ]}
    >
      <Pressable
        role="button"
        aria-label={accessibilityLabel}
        {...getSelectedAriaProps(selected)}
        // A chip without a handler is only a label. Touches around it belong to the element below.
        hitSlop={onPress && TOUCH_MARGIN}
        {...others}
        {...resolveTestId({ testID: testID ?? undefined })}
        onPress={onPress}
        onPressIn={report(true, onPressIn)}
        onPressOut={report(false, onPressOut)}
        style={styles.pressArea}
      >
        {icon && !onIconPress && <Icon name={icon} color={color} style={styles.leadingIcon} />}
        <Text maxFontSizeMultiplier={2.5} style={[styles.text, { color }]}>
          {text}
        </Text>
        {trailingIcon && !selected && <View style={styles.trailingIconBox}>{trailingIcon}</View>}
      </Pressable>
      {trailingIcon && selected && (
        <Pressable
          role="button"
          accessible={iconAccessible}
          aria-label={iconAccessibilityLabel}
          hitSlop={ICON_TOUCH_MARGIN}
          onPress={onIconPress}
          style={styles.trailingIconBox}
        >
          {trailingIcon}
        </Pressable>
      )}
    </View>
  );
}
