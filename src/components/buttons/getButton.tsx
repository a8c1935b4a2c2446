/*
 * Maps the type that a card was configured with to a button component and passes the card's
 * properties on to it. The result is an element or null, so a card can render it directly.
 */
import type { ReactElement } from 'react';
import type { ButtonProps } from './Button';
import { ContainedButton } from './ContainedButton';
import { IconButton } from './IconButton';
import { OutlinedButton } from './OutlinedButton';
import { TextButton } from './TextButton';

export type ButtonType = 'contained' | 'outlined' | 'text' | 'icon' | 'none';

/**
 * Cards can't set `mode` or `contentStyle`. `leftAlign` is added for the text button.
 */
export type CardButtonProps = Omit<ButtonProps, 'mode' | 'contentStyle'> & { leftAlign?: boolean };

/** Returns the button of a card. The caller of the card chooses the type. */
export function getButton(type: ButtonType, { leftAlign, ...props }: CardButtonProps): ReactElement | null {
  // `leftAlign` was split off in the parameters, so the other buttons don't receive a property
  // that is meant for text.
  switch (type) {
    case 'contained':
      return <ContainedButton {...props} />;
    case 'outlined':
      return <OutlinedButton {...props} />;
    case 'text':
      return <TextButton {...props} leftAlign={leftAlign} />;
    case 'icon':
      return <IconButton {...props} />;
    // 'none' ends up here, and React renders nothing for null.
    default:
      return null;
  }
}
