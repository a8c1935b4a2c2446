import { useContext } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, Text, View } from 'react-native';
import { ThemeContext } from '@/theme';
import { Icon, type IconName } from '../icons/Icon';
import { resolveTestId } from '../testIds';
import type { PhotoCardStyles } from './photoCardVariants';

export interface PhotoCardText {
  title: string;
  subtitle1?: string;
  subtitle2?: string;
  subtitleIcon?: IconName;
  titleNumberOfLines?: number;
  subtitleNumberOfLines?: number;
  /** Whether the card's height isn't fixed, so that users can enlarge its texts further. */
  growsWithText?: boolean;
}

interface Props extends PhotoCardText {
  showSubtitles: boolean;
  /** Number of lines for texts that have no number of their own. */
  usualNumberOfLines: number;
  cardStyles: PhotoCardStyles;
  overrides: PhotoCardStyles;
  iconStyle?: StyleProp<ImageStyle>;
  testID: string;
}

export function PhotoCardTexts({
  title,
  subtitle1,
  subtitle2,
  subtitleIcon,
  usualNumberOfLines,
  titleNumberOfLines = usualNumberOfLines,
  subtitleNumberOfLines = usualNumberOfLines,
  growsWithText = false,
  showSubtitles,
  cardStyles,
  overrides,
  iconStyle,
  testID,
}: Props) {
  const { baseIsDark, fontBase } = useContext(ThemeContext).theme.colors;
  // Style tables are made for light cards, but cards in dark blocks are dark.
  const subtitleStyle = StyleSheet.flatten([
    cardStyles.text2,
    overrides.text2,
    baseIsDark && { color: fontBase },
  ]);
  const maxFontSizeMultiplier = growsWithText ? 2 : 1.3;
  const subtitleLines = subtitle1 && subtitle2 ? 1 : subtitleNumberOfLines;

  const subtitle = (text: string | undefined, suffix: string) =>
    text ? (
      <View style={[cardStyles.subTitle, overrides.subTitle]}>
        {subtitleIcon && (
          <Icon
            name={subtitleIcon}
            color={subtitleStyle.color}
            style={[styles.icon, iconStyle, baseIsDark && { tintColor: fontBase }]}
          />
        )}
        <Text
          {...resolveTestId({ testID }, suffix)}
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          numberOfLines={subtitleLines}
          style={[styles.subtitle, subtitleStyle]}
        >
          {text}
        </Text>
      </View>
    ) : null;

  return (
    <>
      <Text
        {...resolveTestId({ testID }, '-text1')}
        maxFontSizeMultiplier={maxFontSizeMultiplier}
        // Shrinks a long name that would otherwise be truncated when users enlarge the texts.
        adjustsFontSizeToFit={growsWithText}
        numberOfLines={titleNumberOfLines}
        style={[cardStyles.text1, overrides.text1]}
      >
        {title}
      </Text>
      {showSubtitles && subtitle(subtitle1, '-text2')}
      {showSubtitles && subtitle(subtitle2, '-text3')}
    </>
  );
}

const styles = StyleSheet.create({
  icon: { marginRight: 2 },
  subtitle: { flexShrink: 1 },
});
