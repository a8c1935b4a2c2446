import { useState } from 'react';

/** Whether a finger rests on the touchable that has the handlers, for a look that reaches beyond it. */
export function usePressed(startsPressed = false) {
  const [isPressed, setIsPressed] = useState(startsPressed);
  return {
    isPressed,
    pressHandlers: { onPressIn: () => setIsPressed(true), onPressOut: () => setIsPressed(false) },
  };
}
