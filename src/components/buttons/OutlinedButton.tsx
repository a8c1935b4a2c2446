/*
 * Renders `Button` as outlined and large, and passes the other props on unchanged.
 */
import { Button, type ButtonProps } from './Button';
import { ButtonMode, ButtonSize } from './buttonStyles';

export function OutlinedButton(props: Omit<ButtonProps, 'mode' | 'size'>) {
  return <Button {...props} mode={ButtonMode.OUTLINED} size={ButtonSize.LARGE} />;
}
