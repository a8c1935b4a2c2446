/*
 * Fills the shared `LaunchScreen` layout with a heading, a subheader and an optional button.
 * `isDefault` goes both to the layout, which draws the error backdrop only in the default app, and
 * to `useEntryColors`, which picks matching text and button colors. The test ID is the base for
 * the IDs of the single parts.
 */
import { Text } from 'react-native';
import { useStylesContext } from '@/theme';
import { FAB } from '../buttons/FAB';
import { resolveTestId } from '../testIds';
import { ErrorBackdrop } from './backdrops';
import { LaunchScreen } from './LaunchScreen';
import { useEntryColors } from './useEntryColors';

interface Props {
  isDefault?: boolean;
  header: string;
  subheader: string;
  /**
   * Defaults to true, so a screen without a button has to pass false.
   */
  showButton?: boolean;
  buttonText?: string;
  onButtonPress?: () => void;
  onClosePress: () => void;
  testID?: string;
}

/**
 * Label color for the default app only, where the button's background is the color meant for text
 * on dark. A branded app passes undefined, which leaves the label color to `FAB`.
 */
const DEFAULT_APP_BLUE = '#006AE1';

/** Explains why an event can't be shown, with a button that leads elsewhere. */
export function EventLaunchErrorScreen({
  isDefault = true,
  header,
  subheader,
  showButton = true,
  buttonText,
  onButtonPress,
  onClosePress,
  testID = 'login-magic-link-error',
}: Props) {
  // In the style arrays below, `error` comes after `base` and overrides it, and the entry color
  // comes last.
  const { base, error } = useStylesContext().styles.screens.login;
  const { text: color, button } = useEntryColors(isDefault);
  return (
    <LaunchScreen
      isDefault={isDefault}
      backdrop={<ErrorBackdrop />}
      testID={testID}
      onClosePress={onClosePress}
    >
      <Text
        role="heading"
        maxFontSizeMultiplier={1.2}
        style={[base.title, error.title, { color }]}
        {...resolveTestId({ testID }, '-title')}
      >
        {header}
      </Text>
      <Text
        maxFontSizeMultiplier={1.8}
        style={[base.subheader, error.subheader, { color }]}
        {...resolveTestId({ testID }, '-subheader')}
      >
        {subheader}
      </Text>
      {showButton ? (
        <FAB
          label={buttonText}
          backgroundColor={button}
          textColor={isDefault ? DEFAULT_APP_BLUE : undefined}
          style={error.button}
          onPress={onButtonPress}
          {...resolveTestId({ testID }, '-button')}
        />
      ) : null}
    </LaunchScreen>
  );
}
