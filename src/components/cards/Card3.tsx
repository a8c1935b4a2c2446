/*
 * Stacks a one-line header, a message of up to two lines and a large button. The texts take their
 * look from the style table of the surrounding theme, while the button alone is rendered in the
 * light theme. The card has no press handling of its own, so `onPress` goes to the button.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { ButtonSize } from '../buttons/buttonStyles';
import { type ButtonType, getButton } from '../buttons/getButton';
import { OptionalText } from '../OptionalText';
import { resolveTestId } from '../testIds';

interface Props {
  headerText: string;
  messageText: string;
  buttonText?: string;
  buttonMode?: ButtonType;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A centered message over a large button. */
export function Card3({
  headerText,
  messageText,
  buttonText,
  buttonMode = 'contained',
  onPress,
  style,
  testID,
}: Props) {
  const styles = useStylesContext().styles.cards.card3;
  // Without a `testID`, the button gets none either, instead of one that starts with "undefined".
  // With `intro`, its id is `intro-button`.
  return (
    <View {...resolveTestId({ testID })} style={[styles.container, style]}>
      <OptionalText numberOfLines={1} style={styles.headerText}>
        {headerText}
      </OptionalText>
      <View style={styles.contentContainer}>
        <OptionalText numberOfLines={2} style={styles.messageText}>
          {messageText}
        </OptionalText>
        <LightSurfaceThemeProvider>
          {getButton(buttonMode, {
            size: ButtonSize.LARGE,
            label: buttonText,
            onPress,
            style: styles.button,
            testID: testID && `${testID}-button`,
          })}
        </LightSurfaceThemeProvider>
      </View>
    </View>
  );
}
