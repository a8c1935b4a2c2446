/*
 * Sets the mode and size after the spread props, so that these can't override them.
 */
import { Button, type ButtonProps } from './Button';
import { ButtonMode, ButtonSize } from './buttonStyles';

export function ContainedButton(props: Omit<ButtonProps, 'mode' | 'size'>) {
  return <Button {...props} mode={ButtonMode.CONTAINED} size={ButtonSize.LARGE} />;
}
