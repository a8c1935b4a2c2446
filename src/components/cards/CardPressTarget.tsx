import { Pressable, type PressableProps, StyleSheet } from 'react-native';
import { injectTestId } from '../testIds';

/** What screen readers say for a card: its texts, without the empty ones. */
export const joinTexts = (...texts: (string | undefined)[]): string => texts.filter(Boolean).join(', ');

/** Lies over a whole card and speaks for it. A button that is drawn later stays a target of its own. */
export function CardPressTarget({ testID, ...others }: PressableProps & { testID: string }) {
  return <Pressable role="button" style={StyleSheet.absoluteFill} {...others} {...injectTestId(testID)} />;
}
