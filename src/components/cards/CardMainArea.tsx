import type { ReactNode } from 'react';
import { TouchableOpacity, type ViewStyle } from 'react-native';
import { usePressed } from '../buttons/usePressed';

interface Props {
  styles: Record<'button' | 'onPress' | 'touchableOpacity' | 'shadow', ViewStyle>;
  onPress: () => void;
  /** Starts with the pressed look. */
  isPressed?: boolean;
  children: ReactNode;
}

/** The part of a content card that fades under a finger. Screen readers read its texts. */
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
