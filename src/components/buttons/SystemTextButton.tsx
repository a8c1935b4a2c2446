/*
 * Takes `backgroundColor` out of the props and uses it only to choose the label color for
 * `Button`.
 */
import { useContext } from 'react';
import { getTextColor, ThemeContext } from '@/theme';
import { Button, type ButtonProps } from './Button';
import { BUTTON_DISABLED_OPACITY, ButtonMode } from './buttonStyles';

/** A text button whose label is readable on any background color. */
export function SystemTextButton({ backgroundColor, ...others }: Omit<ButtonProps, 'mode' | 'textColor'>) {
  const { theme } = useContext(ThemeContext);
  const opacity = others.disabled ? BUTTON_DISABLED_OPACITY : undefined;
  // Stays undefined without a background color, and `Button` then picks the label color itself.
  const color = backgroundColor && getTextColor(theme, backgroundColor, opacity);
  return <Button {...others} mode={ButtonMode.TEXT} textColor={color} />;
}
