import { useState } from 'react';

/**
 * Returns whether a touchable is pressed, for styles of the elements around it. The touchable reports its presses with
 * the returned `pressHandlers`.
 */
export function usePressed(startsPressed = false) {
  const [isPressed, setIsPressed] = useState(startsPressed);
  return {
    isPressed,
    pressHandlers: { onPressIn: () => setIsPressed(true), onPressOut: () => setIsPressed(false) },
  };
}
