import { useContext } from 'react';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { BlockThemeTemplatesContext, getTextColor, ThemeContext, useStylesContext } from '@/theme';

export const ButtonMode = {
  TEXT: 'text',
  CONTAINED: 'contained',
  OUTLINED: 'outlined',
  ICON: 'icon',
  FAB: 'fab',
} as const;

export type ButtonMode = (typeof ButtonMode)[keyof typeof ButtonMode];

export const ButtonSize = { SMALL: 'small', MEDIUM: 'medium', LARGE: 'large' } as const;

export type ButtonSize = (typeof ButtonSize)[keyof typeof ButtonSize];

/** The opacity of the label and icon of a disabled button without a fill, in percent. */
export const BUTTON_DISABLED_OPACITY = 40;

interface ButtonStyles {
  container?: ViewStyle;
  content?: ViewStyle;
  icon?: ImageStyle;
  text?: TextStyle;
}

interface Colors {
  fill?: string;
  label?: string;
  outline?: string;
}

export interface ButtonColorOptions {
  disabled?: boolean;
  textColor?: string;
  /** The fill of a contained button. For other buttons, the color behind them. */
  backgroundColor?: string;
}

/**
 * Returns the button's styles for the mode and size. If the mode doesn't have the size, returns those of another
 * size.
 */
export function useButtonStyles(mode: ButtonMode, size: ButtonSize): ButtonStyles {
  const { styles } = useStylesContext();
  const looks: Partial<Record<ButtonSize, ButtonStyles>> = styles.buttons[mode];
  return looks[size] ?? looks.medium ?? looks.large ?? {};
}

export function useButtonColors(
  mode: ButtonMode,
  look: ButtonStyles,
  { disabled, textColor, backgroundColor }: ButtonColorOptions,
): Colors {
  const { theme } = useContext(ThemeContext);
  const blockThemes = useContext(BlockThemeTemplatesContext);
  const { styles } = useStylesContext();
  const ownLabelColor = look.text?.color as string | undefined;
  const { action, fontActionContained } = theme.colors;

  // With a dark mood theme, the label and outline from the style table are light. They would be invisible on the
  // button's white fill.
  if (mode === ButtonMode.OUTLINED && !textColor && blockThemes?.mood.colors.baseIsDark) {
    return { fill: 'transparent', label: action, outline: action };
  }
  if (mode !== ButtonMode.CONTAINED && mode !== ButtonMode.FAB) {
    return { label: textColor ?? ownLabelColor ?? action };
  }
  if (disabled) {
    const { container, text } = styles.buttons.disabled;
    return { fill: container.backgroundColor, label: text.color };
  }
  if (backgroundColor) {
    return { fill: backgroundColor, label: textColor ?? getTextColor(theme, backgroundColor) };
  }
  // The style table contains the colors of the mood theme, which may be invisible on a block with another theme.
  if (blockThemes && blockThemes.mood.colors.action !== action) {
    return { fill: action, label: textColor ?? fontActionContained };
  }
  return { label: textColor ?? ownLabelColor };
}
