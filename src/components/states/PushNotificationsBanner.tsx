/*
 * Shows a card with a header, a text and one or two buttons. The banner keeps no state: it stays
 * until the parent stops rendering it, so both callbacks must lead to that if a press should close
 * it. Text colors derive from the card's text color, and the card's height is reported to the
 * parent only while there is a second button.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { TextButton } from '../buttons/TextButton';
import { getCardContainerStyles, getCardTextColor } from '../cards/cardStyles';
import { resolveTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

export interface PushNotificationsBannerProps {
  headerText: string;
  bodyText: string;
  okButtonText: string;
  /**
   * Handed straight to the button. The banner itself doesn't wait for the promise or handle its
   * rejection.
   */
  onOkClickAction: () => Promise<void>;
  /** If undefined, there is no second button. */
  cancelButtonText?: string;
  /**
   * Has no effect without `cancelButtonText`, since the second button is then missing.
   */
  onCancelClickAction?: () => void;
  /**
   * Applied last, so it overrides the styles of the card, but not the padding around it.
   */
  style?: { container?: StyleProp<ViewStyle> };
  /**
   * Called with the banner's height at each layout, so that the content below can slide up by this height after a
   * dismissal. Not called without a second button, since users then can't dismiss the banner.
   */
  setBannerHeight?: (height: number) => void;
  /**
   * The parts append their suffixes to it, such as `-header` or `-primary-button`.
   */
  testID?: string;
}

/**
 * The theme's text styles are spread first, so the sizes and spacing after them win. Moving a
 * spread to the end would bring back the theme's values.
 */
const textStyles = (theme: AppTheme) => {
  // Shared by both texts: the header uses it as it is, the body a variant with an opacity of 80,
  // so they stay matched when the theme changes.
  const color = getCardTextColor(theme);
  return {
    card: getCardContainerStyles(theme),
    header: { ...theme.text.h5, color, fontSize: 20, marginBottom: 15, textAlign: 'center' } as const,
    body: {
      ...theme.text.body2,
      color: applyColorManipulations(color, { opacity: 80 }),
      fontSize: 16,
      lineHeight: 22,
      letterSpacing: 0.5,
      paddingHorizontal: 25,
      textAlign: 'center',
    } as const,
  };
};

/** Asks the attendee to let the app send notifications. */
export function PushNotificationsBanner({
  headerText,
  bodyText,
  okButtonText,
  onOkClickAction,
  cancelButtonText,
  onCancelClickAction,
  style,
  setBannerHeight,
  testID = 'notifications-banner',
}: PushNotificationsBannerProps) {
  const { card, header, body } = useThemedStyles(textStyles);
  return (
    <View style={styles.surroundings}>
      <View
        {...resolveTestId({ testID })}
        onLayout={
          cancelButtonText ? ({ nativeEvent }) => setBannerHeight?.(nativeEvent.layout.height) : undefined
        }
        style={[card, styles.card, style?.container]}
      >
        <Text {...resolveTestId({ testID }, '-header')} style={header}>
          {headerText}
        </Text>
        <Text {...resolveTestId({ testID }, '-body')} style={body}>
          {bodyText}
        </Text>
        <OutlinedButton
          label={okButtonText}
          multiline
          hitSlop={4}
          onPress={onOkClickAction}
          style={styles.mainButton}
          testID={`${testID}-primary-button`}
        />
        {cancelButtonText && (
          <TextButton
            label={cancelButtonText}
            onPress={onCancelClickAction}
            textCustomStyle={styles.secondLabel}
            testID={`${testID}-secondary-button`}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The main button is at least 40 high. Its `hitSlop` of 4 on each side makes the area that reacts
 * to touches at least 48 high, so lowering one of the two values shrinks that area.
 */
const styles = StyleSheet.create({
  surroundings: { paddingTop: 15, paddingHorizontal: 15, paddingBottom: 20 },
  card: { flexDirection: 'column', alignItems: 'center', justifyContent: 'center' },
  mainButton: { marginTop: 32, borderWidth: 2, minHeight: 40, paddingVertical: 6 },
  secondLabel: { paddingTop: 25 },
});
