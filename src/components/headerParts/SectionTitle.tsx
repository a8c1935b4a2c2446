import { memo, useContext } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemeContext } from '@/theme';
import { TextButton } from '../buttons/TextButton';
import { scaleWithFontSize } from '../device/scaleWithFontSize';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';

interface Props {
  /** If the text is empty, only the button is shown. */
  titleText: string;
  showButton?: boolean;
  buttonText?: string;
  buttonAccessibilityLabel?: string;
  buttonColor?: string;
  onButtonPress?: () => void;
  /** The style of the row. `button` is the style of its button. */
  style?: ViewStyle & { button?: ViewStyle };
  testID?: string;
}

export const SectionTitle = memo(function SectionTitle({
  titleText,
  showButton = false,
  buttonText,
  buttonAccessibilityLabel,
  buttonColor,
  onButtonPress,
  style: { button: buttonStyle, ...rowStyle } = {},
  testID = 'section-title',
}: Props) {
  const { text, colors } = useContext(ThemeContext).theme;
  if (!titleText && !showButton) return null;
  return (
    <View {...injectTestId(testID)} style={[styles.row, rowStyle]}>
      <OptionalText
        testID={`${testID}-title`}
        role="heading"
        numberOfLines={3}
        maxFontSizeMultiplier={2}
        style={[text.h3, styles.title, { color: colors.fontBase }]}
      >
        {titleText}
      </OptionalText>
      {showButton && (
        <TextButton
          label={buttonText}
          accessibilityLabel={buttonAccessibilityLabel}
          textColor={buttonColor}
          onPress={onButtonPress}
          style={[styles.button, buttonStyle]}
          testID={`${testID}-button`}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
  },
  // If the button leaves the title less width than this, the button moves below it.
  title: { flex: 1, flexBasis: scaleWithFontSize(130, 1.8) },
  button: { height: 'auto', flexShrink: 1 },
});
