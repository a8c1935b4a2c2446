import { Pressable, ScrollView, type StyleProp, Text, type TextStyle, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { useBackHandler } from '../device/useBackHandler';
import { injectTestId, resolveTestId } from '../testIds';
import { Blur, type BlurredView } from './Blur';
import { useFocusTrap } from './useFocusTrap';

interface Props extends BlurredView {
  headerText?: string;
  subHeaderText?: string;
  bodyText?: string;
  /** Must return true to keep the phone's back button from also leaving the screen below. */
  onDismiss: () => unknown;
  testID?: string;
}

/**
 * Shows a card with texts over the screen until the user presses anywhere. Only the component gallery shows this popup.
 */
export function Popup({
  headerText,
  subHeaderText,
  bodyText,
  onDismiss,
  testID = 'popup',
  ...blurredView
}: Props) {
  const styles = useStylesContext().styles.modals.popup;
  const keys = useFocusTrap(onDismiss);
  useBackHandler(() => onDismiss() === true);

  const drawText = (text: string | undefined, lines: number, style: StyleProp<TextStyle>, suffix: string) =>
    text ? (
      <Text
        numberOfLines={lines}
        maxFontSizeMultiplier={4}
        style={style}
        {...resolveTestId({ testID }, suffix)}
      >
        {text}
      </Text>
    ) : null;

  return (
    <Pressable
      role="button"
      accessibilityViewIsModal
      aria-label={[headerText, subHeaderText, bodyText].filter(Boolean).join(', ')}
      onPress={onDismiss}
      onAccessibilityEscape={onDismiss}
      {...keys}
      tabIndex={0}
      style={styles.wrapper}
      {...resolveTestId({ testID }, '-dismiss-button')}
    >
      <Blur {...blurredView} style={styles.blur} />
      <View importantForAccessibility="no-hide-descendants" style={styles.modal} {...injectTestId(testID)}>
        <ScrollView contentContainerStyle={styles.contentContainer}>
          {drawText(headerText, 3, styles.header, '-header')}
          {drawText(subHeaderText, 2, styles.subHeader, '-sub-header')}
          {drawText(bodyText, 6, styles.body, '-body')}
        </ScrollView>
      </View>
    </Pressable>
  );
}
