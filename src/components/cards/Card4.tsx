/*
 * Draws a row of texts with an optional button or spinner at its end. The texts are hidden from
 * screen readers, and a `CardPressTarget` laid over them carries the label and takes the presses
 * of the row. The button is rendered after that target and therefore lies above it, so the order
 * of these elements must stay. `Card4` adds a default style to `Card4Content`, which can also be
 * used directly.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useStylesContext } from '@/theme';
import { LightSurfaceThemeProvider } from '../blocks/BlockThemeProvider';
import { ButtonSize, useButtonStyles } from '../buttons/buttonStyles';
import { type CardButtonProps, getButton } from '../buttons/getButton';
import { usePressed } from '../buttons/usePressed';
import { OptionalText } from '../OptionalText';
import { SmallSpinner } from '../spinners/SmallSpinner';
import { joinTexts } from '../utilities/texts';
import { CardPressTarget } from './CardPressTarget';
import { StreamingNowText } from './StreamingNowText';

interface Props {
  title: string;
  subtitle?: string;
  subtitle2?: string;
  showStreamingNow?: boolean;
  /**
   * With `none`, the whole button area is left out, so `showLoader` has no effect.
   */
  buttonType: 'text' | 'icon' | 'none';
  /**
   * Spread after `onButtonPress` and the default test id, so an `onPress` or `testID` in here
   * replaces them. Its `size` also sets the size of the spinner.
   */
  buttonProps?: CardButtonProps;
  onButtonPress?: () => void;
  /** Shows a spinner instead of the button. */
  showLoader?: boolean;
  onPress?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A spinner of the same size as the button that it replaces, so that the row keeps its layout. */
function ButtonSpinner({ type, size = ButtonSize.MEDIUM }: { type: 'text' | 'icon'; size?: ButtonSize }) {
  const { container } = useButtonStyles(type, size);
  return (
    <View style={[container, { alignItems: 'center', justifyContent: 'center' }]}>
      <SmallSpinner width={24} height={24} />
    </View>
  );
}

/** A row that can be pressed, with a button at its end. */
export function Card4Content({
  title,
  subtitle,
  subtitle2,
  showStreamingNow,
  buttonType,
  buttonProps,
  onButtonPress,
  showLoader = false,
  onPress,
  accessibilityLabel,
  style,
  testID = 'Card4',
}: Props) {
  // `CardPressTarget` lets a passed style replace its own absolute fill, so `styles.touchable`
  // alone determines which area of the row reacts.
  const styles = useStylesContext().styles.cards.card4;
  // The handlers go to the press target, but the pressed look goes to the container around it, so
  // the whole row changes.
  const { isPressed, pressHandlers } = usePressed();
  return (
    <View style={[styles.container, isPressed && styles.pressed, style]}>
      <View aria-hidden style={styles.textContainer}>
        {showStreamingNow && <StreamingNowText />}
        <OptionalText testID={`${testID}-title`} numberOfLines={2} style={styles.title}>
          {title}
        </OptionalText>
        <OptionalText testID={`${testID}-subtitle`} numberOfLines={2} style={styles.subtitle}>
          {subtitle}
        </OptionalText>
        <OptionalText testID={`${testID}-subtitle2`} style={styles.subtitle}>
          {subtitle2}
        </OptionalText>
      </View>
      <CardPressTarget
        {...pressHandlers}
        aria-label={accessibilityLabel || joinTexts(title, subtitle)}
        onPress={onPress}
        style={styles.touchable}
        testID={testID}
      />
      {buttonType !== 'none' && (
        <View style={styles.buttonContainer}>
          <LightSurfaceThemeProvider>
            {showLoader ? (
              <ButtonSpinner type={buttonType} size={buttonProps?.size} />
            ) : (
              getButton(buttonType, { onPress: onButtonPress, testID: `${testID}-button`, ...buttonProps })
            )}
          </LightSurfaceThemeProvider>
        </View>
      )}
    </View>
  );
}

/** `Card4Content` as a separate card, with rounded corners. */
export function Card4(props: Props) {
  // A passed `style` replaces the rounded corners instead of being merged with them. Callers who
  // want both must include the corners themselves.
  const { roundCorner } = useStylesContext().styles.cards.card4;
  return <Card4Content {...props} style={props.style ?? roundCorner} />;
}
