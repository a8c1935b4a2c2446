import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { useKeyboard } from '../device/useKeyboard';

/**
 * Space for the keyboard at the end of a list that closes the keyboard when it is dragged. Android can't drag a list
 * whose rows fit, so without the space, the keyboard would keep covering the last ones.
 */
export function KeyboardSpacer() {
  const { coordinates } = useKeyboard();
  const { bottom } = useSafeAreaInsets();
  if (operatingSystem !== 'android' || !coordinates) return null;
  // Android doesn't count the navigation bar, which the keyboard covers, too.
  return <View style={{ height: coordinates.height + bottom }} />;
}
