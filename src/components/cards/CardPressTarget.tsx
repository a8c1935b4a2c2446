import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { injectTestId } from '../testIds';

/** Lies over a whole card and speaks for it. A button that is drawn later stays a target of its own. */
export function CardPressTarget({ testID, ...others }: PressableProps & { testID: string }) {
  return <Pressable role="button" style={StyleSheet.absoluteFill} {...others} {...injectTestId(testID)} />;
}
