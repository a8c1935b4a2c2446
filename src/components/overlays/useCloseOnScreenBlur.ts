import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

/** A menu in a window of its own would stay over the page that a notification opens. */
export function useCloseOnScreenBlur(close: () => void): void {
  const navigation = useContext(NavigationContext);
  const closeNow = useEffectEvent(close);
  useEffect(() => navigation?.addListener('blur', () => closeNow()), [navigation]);
}
