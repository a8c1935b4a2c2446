import { type ParamListBase, useIsFocused, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';

/**
 * After this time, a focused screen counts as appeared. A screen that was only covered emits no `transitionEnd` when it
 * returns.
 */
const MAX_TRANSITION_MS = 600;

/**
 * Whether the caller's screen can open a modal now. iOS ignores a modal on a screen that is still appearing, and
 * doesn't show it later.
 */
export function useMayOpenDialog(): boolean {
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const isFocused = useIsFocused();
  const [hasAppeared, setHasAppeared] = useState(operatingSystem !== 'ios');

  useEffect(() => {
    if (operatingSystem !== 'ios' || !isFocused) return;
    const finish = () => setHasAppeared(true);
    const timer = setTimeout(finish, MAX_TRANSITION_MS);
    const unsubscribe = navigation.addListener('transitionEnd', finish);
    return () => {
      clearTimeout(timer);
      unsubscribe();
      setHasAppeared(false);
    };
  }, [navigation, isFocused]);

  return isFocused && hasAppeared;
}
