import { useState } from 'react';

/** Returns whether the touchable with these handlers is pressed, for styles of elements around it. */
export function usePressed(startsPressed = false) {
  const [isPressed, setIsPressed] = useState(startsPressed);
  return {
    isPressed,
    pressHandlers: { onPressIn: () => setIsPressed(true), onPressOut: () => setIsPressed(false) },
  };
}
