import { Button, type ButtonProps } from './Button';
import { ButtonMode } from './buttonStyles';

/** A floating action button, for the main action of a screen. */
export const FAB = (props: Omit<ButtonProps, 'mode'>) => <Button {...props} mode={ButtonMode.FAB} />;
