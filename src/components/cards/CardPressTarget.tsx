import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { injectTestId } from '../testIds';

/**
 * Covers a whole card, to take its presses and to label it for screen readers. Buttons that are rendered later can
 * still be pressed.
 */
export function CardPressTarget({ testID, ...others }: PressableProps & { testID: string }) {
  return <Pressable role="button" style={StyleSheet.absoluteFill} {...others} {...injectTestId(testID)} />;
}
