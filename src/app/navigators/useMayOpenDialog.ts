import { type ParamListBase, useIsFocused, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';
import { operatingSystem } from '@/platform/device/operatingSystem';

/** In milliseconds. A screen that was only covered doesn't report that it is back. */
const MAX_TRANSITION_MS = 600;

/** Whether a screen is in front. iOS refuses a dialog on one that is still appearing, and nobody asks it again. */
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
