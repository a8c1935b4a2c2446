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
  /** For a card without a fixed height. */
  growsWithText?: boolean;
}

interface Props extends PhotoCardText {
  showSubtitles: boolean;
  /** For each text whose number isn't given. */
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
  // Cards of a dark block are dark, but style tables are made for light ones.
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
        // Enlarged, a long name would be cut.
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
