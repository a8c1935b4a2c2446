import type { ReactNode } from 'react';
import { TouchableOpacity, type ViewStyle } from 'react-native';
import { usePressed } from '../buttons/usePressed';

interface Props {
  styles: Record<'button' | 'onPress' | 'touchableOpacity' | 'shadow', ViewStyle>;
  onPress: () => void;
  /** Whether the area looks pressed at first. */
  isPressed?: boolean;
  children: ReactNode;
}

/** The main area of a card, which fades while it is pressed. Screen readers read out its texts. */
export function CardMainArea({ styles, onPress, isPressed: startsPressed, children }: Props) {
  const { isPressed, pressHandlers } = usePressed(startsPressed);
  return (
    <TouchableOpacity
      {...pressHandlers}
      role="button"
      onPress={onPress}
      style={[styles.button, isPressed && styles.onPress, styles.touchableOpacity, styles.shadow]}
    >
      {children}
    </TouchableOpacity>
  );
}
