import { useEffect, useState } from 'react';
import { Keyboard, type KeyboardMetrics } from 'react-native';

interface KeyboardState {
  visible: boolean;
  /** The position and size of the keyboard while it is visible. */
  coordinates?: KeyboardMetrics;
}

export function useKeyboard(): KeyboardState {
  const [keyboard, setKeyboard] = useState<KeyboardState>(() =>
    Keyboard.isVisible() ? { visible: true, coordinates: Keyboard.metrics() } : { visible: false },
  );
  useEffect(() => {
    const subscriptions = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) =>
        setKeyboard({ visible: true, coordinates: endCoordinates }),
      ),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard({ visible: false })),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return keyboard;
}
