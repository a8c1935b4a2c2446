import { useContext } from 'react';
import { ThemeContext } from '@/theme';
import { Button, type ButtonProps } from './Button';
import { ButtonMode } from './buttonStyles';
import { getDisabledTextColor } from './disabledTextColor';

/** A button that is only an icon, in the theme's action color. */
export function IconButton(props: Omit<ButtonProps, 'mode'>) {
  const { theme } = useContext(ThemeContext);
  const color = props.disabled ? getDisabledTextColor(theme, props.backgroundColor) : theme.colors.action;
  return <Button {...props} mode={ButtonMode.ICON} textColor={props.textColor ?? color} />;
}
