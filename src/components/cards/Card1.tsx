/*
 * Builds a card from a title, an optional subtitle, one button and at most one picture.
 * `cardStyles` derives the colors and the frame from the theme, then `Card1` looks up
 * `backgroundImageKey` and picks the layout from the result and from `imageComponent`. The texts
 * stretch over the card, or take 70% of its width when an `imageComponent` is passed.
 */
import type { ReactElement } from 'react';
import { type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { getButton } from '../buttons/getButton';
import { PlaceholderImage } from '../images/PlaceholderImage';
import { findPlaceholderImage } from '../images/placeholderImages';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { getCardContainerStyles, getCardTextColor } from './cardStyles';

interface Props {
  title: string;
  subtitle?: string;
  buttonType: 'contained' | 'outlined' | 'text';
  buttonText: string;
  onPress: () => void;
  /** A key of `placeholderImages`, for the picture in the lower corner. */
  backgroundImageKey?: string;
  backgroundImageStyleOverrides?: StyleProp<ImageStyle>;
  /** A picture for the upper corner. A card with both pictures shows neither. */
  imageComponent?: ReactElement;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * The picture is 96 points wide and high but starts 24 beyond the right edge and 16 below the
 * bottom, so `overflow: 'hidden'` leaves 72 by 80 points in view. The title, the subtitle and the
 * tint of the picture share one color, which keeps them matched in any theme.
 */
function cardStyles(theme: AppTheme) {
  const color = getCardTextColor(theme);
  return {
    container: { ...getCardContainerStyles(theme), alignItems: 'flex-start', overflow: 'hidden' },
    title: { ...theme.text.h5, color },
    subtitle: {
      ...theme.text.caption2,
      color: applyColorManipulations(color, { opacity: 70 }),
      marginTop: 4,
    },
    narrowTexts: { width: '70%' },
    picture: { position: 'absolute', right: -24, bottom: -16, width: 96, height: 96, tintColor: color },
    decoration: { position: 'absolute', top: 10, right: 0 },
    button: { marginTop: 16 },
    besidePicture: { marginRight: 44 },
  } as const;
}

/** A card with a message and one button. */
export function Card1({
  title,
  subtitle,
  buttonType,
  buttonText,
  onPress,
  backgroundImageKey = '',
  backgroundImageStyleOverrides,
  imageComponent,
  style,
  testID = 'card',
}: Props) {
  const styles = useThemedStyles(cardStyles);
  // The key counts only if it leads to an image. If it does, the button gets a right margin of 44,
  // which with the card's padding of 16 holds it 60 points away from the edge where the picture
  // sits.
  const hasPicture = Boolean(findPlaceholderImage(backgroundImageKey));
  return (
    <View {...injectTestId(testID)} style={[styles.container, style]}>
      {!imageComponent && (
        <PlaceholderImage name={backgroundImageKey} style={[styles.picture, backgroundImageStyleOverrides]} />
      )}
      {imageComponent && !hasPicture && <View style={styles.decoration}>{imageComponent}</View>}
      <View style={imageComponent ? styles.narrowTexts : { alignSelf: 'stretch' }}>
        <OptionalText testID={`${testID}-header`} style={styles.title}>
          {title}
        </OptionalText>
        <OptionalText testID={`${testID}-subtitle`} style={styles.subtitle}>
          {subtitle}
        </OptionalText>
      </View>
      {getButton(buttonType, {
        label: buttonText,
        onPress,
        leftAlign: true,
        multiline: true,
        style: [styles.button, hasPicture && styles.besidePicture],
        testID: `${testID}-button`,
      })}
    </View>
  );
}
