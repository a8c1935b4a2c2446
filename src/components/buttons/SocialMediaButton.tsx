/*
 * Draws a round icon button for one kind of link or contact, and reports presses through
 * `onPress`. Its look depends on `attached`, `disabled` and the pressed state that is kept here.
 * The matching styles are layered in a fixed order in which later ones override earlier ones, so a
 * disabled button doesn't change its look while it is pressed.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { type AppTheme, applyColorManipulations, getTextColor } from '@/theme';
import { Icon } from '../icons/Icon';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { BUTTON_DISABLED_OPACITY } from './buttonStyles';

/**
 * The button builds its icon name from the type, as in `email` to `email_small`, so a new entry
 * needs an icon with that suffix. The type of the `type` prop is derived from this list, which is
 * why it must stay `as const`.
 */
export const SOCIAL_ICON_TYPES = [
  'facebook',
  'linkedin',
  'twitter',
  'instagram',
  'link',
  'phone',
  'email',
] as const;

type SocialIconType = (typeof SOCIAL_ICON_TYPES)[number];

export interface SocialMediaButtonProps {
  type: SocialIconType;
  accessibilityLabel: string;
  /** Whether the attendee has such a link. */
  attached?: boolean;
  /** Only changes the look of the button: presses still call `onPress`. */
  disabled?: boolean;
  onPress?: () => void;
  testID?: string;
}

/**
 * The circle of 32 points sits in a touch area of 48, which leaves 8 points on each side that
 * react to presses but show nothing. `attached` makes the dotted border transparent, so the dots
 * appear only on buttons without a link. The icon of a disabled button gets its color from the
 * disabled fill behind it, not from the theme's base color.
 */
const getStyles = (theme: AppTheme) => {
  const { colors } = theme;
  const { action, platform } = colors;
  return {
    touchArea: {
      width: 48,
      height: 48,
      borderRadius: 24,
      alignItems: 'center',
      justifyContent: 'center',
    },
    circle: {
      width: 32,
      height: 32,
      borderRadius: 16,
      borderWidth: 2,
      borderStyle: 'dotted',
      borderColor: colors.borderBase,
      alignItems: 'center',
      justifyContent: 'center',
    },
    attached: { backgroundColor: action, borderColor: 'transparent' },
    pressed: { backgroundColor: 'rgba(0,0,0,0.25)' },
    attachedPressed: { backgroundColor: applyColorManipulations(action, { lightness: -18 }) },
    disabled: { backgroundColor: platform.disabled },
    icon: { width: 14, height: 14, tintColor: colors.borderBase },
    iconAttached: { tintColor: colors.fontActionContained },
    iconDisabled: { tintColor: getTextColor(theme, platform.disabled, BUTTON_DISABLED_OPACITY) },
  } as const;
};

export function SocialMediaButton({
  type,
  accessibilityLabel,
  attached = false,
  disabled = false,
  onPress,
  testID = 'social-media-button',
}: SocialMediaButtonProps) {
  const styles = useThemedStyles(getStyles);
  const [isPressed, setIsPressed] = useState(false);
  return (
    <Pressable
      role="link"
      aria-label={accessibilityLabel}
      onPress={onPress}
      onPressIn={() => setIsPressed(true)}
      onPressOut={() => setIsPressed(false)}
      style={styles.touchArea}
      {...injectTestId(testID)}
    >
      <View
        style={[
          styles.circle,
          attached && styles.attached,
          isPressed && styles.pressed,
          isPressed && attached && styles.attachedPressed,
          disabled && styles.disabled,
        ]}
      >
        <Icon
          name={`${type}_small`}
          style={[styles.icon, attached && styles.iconAttached, disabled && styles.iconDisabled]}
        />
      </View>
    </Pressable>
  );
}
