import { useContext } from 'react';
import { ThemeContext } from '@/theme';
import { Button, type ButtonProps } from './Button';
import { ButtonMode } from './buttonStyles';
import { getDisabledTextColor } from './disabledTextColor';

interface Props extends Omit<ButtonProps, 'mode' | 'contentStyle'> {
  /** Aligns the label with the texts above and below it. */
  leftAlign?: boolean;
}

/** A button that is only its label, in the theme's action color. */
export function TextButton({ backgroundColor, textColor, leftAlign, ...others }: Props) {
  const { theme } = useContext(ThemeContext);
  const { base, action } = theme.colors;
  return (
    <Button
      {...others}
      mode={ButtonMode.TEXT}
      textColor={
        others.disabled ? getDisabledTextColor(theme, backgroundColor ?? base) : (textColor ?? action)
      }
      contentStyle={leftAlign ? { marginHorizontal: 0 } : undefined}
    />
  );
}
