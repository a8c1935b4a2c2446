import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/**
 * Calls `close` when the screen loses the focus. A menu inside a `Modal` would otherwise stay above the screen that a
 * notification opens.
 */
export function useCloseOnScreenBlur(close: () => void): void {
  const navigation = useContext(NavigationContext);
  const closeNow = useEffectEvent(close);
  useEffect(() => navigation?.addListener('blur', () => closeNow()), [navigation]);
}
