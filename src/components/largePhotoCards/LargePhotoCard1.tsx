/*
 * Stacks a picture, a press target and a band with texts and a button. The order of these siblings
 * matters: the band comes last, so it is drawn over the other two. One set of content props is
 * spread into the picture, the texts and the button.
 */
import { View } from 'react-native';
import type { AppTheme } from '@/theme';
import { usePressed } from '../buttons/usePressed';
import { CardPressTarget } from '../cards/CardPressTarget';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import {
  BandButton,
  type BandButtonProps,
  type BandTextProps,
  BandTexts,
  CardPicture,
  largeCardStyles,
  type PictureProps,
} from './cardParts';

interface Props extends PictureProps, Omit<BandTextProps, 'subtitleIcon'>, BandButtonProps {
  onImagePress?: () => void;
  testID?: string;
}

/**
 * The shared styles come first, so entries of the same name below replace them. With a `bottom` of
 * -1, the band of 64 points covers the container's lowest 63 and reaches 1 point past its edge.
 */
const cardStyles = (theme: AppTheme) =>
  ({
    ...largeCardStyles(theme),
    overPicture: { position: 'absolute', left: 0, right: 0, bottom: -1, height: 64 },
    bandTexts: {
      detailRow: { paddingTop: 0 },
      subtitle: { ...theme.text.body2, color: theme.colors.fontBase },
    },
  }) as const;

/** A picture with texts and a button over its lower edge. */
export function LargePhotoCard1({ onImagePress, testID = 'large-photo-card-1', ...content }: Props) {
  const styles = useThemedStyles(cardStyles);
  // The state is held here because the press target receives the touches while its sibling, the
  // picture, shows the pressed look.
  const { isPressed, pressHandlers } = usePressed();
  return (
    <View {...injectTestId(testID)} style={styles.container}>
      <CardPicture {...content} isPressed={isPressed} testID={testID} />
      <CardPressTarget
        {...pressHandlers}
        aria-label={content.titleText}
        onPress={onImagePress}
        testID={`${testID}-image-button`}
      />
      <View style={[styles.band, styles.bandRow, styles.overPicture]}>
        <BandTexts {...content} style={styles.bandTexts} testID={testID} />
        <BandButton {...content} testID={testID} />
      </View>
    </View>
  );
}
