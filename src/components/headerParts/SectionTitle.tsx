import { memo, useContext } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { ThemeContext } from '@/theme';
import { TextButton } from '../buttons/TextButton';
import { injectTestId } from '../testIds';

interface Props {
  titleText: string;
  showButton?: boolean;
  buttonText?: string;
  buttonAccessibilityLabel?: string;
  buttonColor?: string;
  onButtonPress?: () => void;
  /** Of the row, and under `button` of its button. */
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
  return (
    <View {...injectTestId(testID)} style={[styles.row, rowStyle]}>
      <Text
        {...injectTestId(`${testID}-title`)}
        role="heading"
        numberOfLines={3}
        maxFontSizeMultiplier={2}
        style={[text.h3, styles.title, { color: colors.fontBase }]}
      >
        {titleText}
      </Text>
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
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  title: { flex: 1 },
  button: { height: 'auto', maxWidth: '50%' },
});
