import { Button, type ButtonProps } from './Button';
import { ButtonMode } from './buttonStyles';

/** The button that floats over a screen for its main action. */
export const FAB = (props: Omit<ButtonProps, 'mode'>) => <Button {...props} mode={ButtonMode.FAB} />;
