import { Pressable, View } from 'react-native';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { type BandTextProps, BandTexts, CardPicture, largeCardStyles, type PictureProps } from './cardParts';

interface Props extends PictureProps, BandTextProps {
  titleText: string;
  onPress?: () => void;
  testID?: string;
}

/** A card with a picture above its texts. The whole card is one button. */
export function LargePhotoCard3({ onPress, testID = 'large-photo-card-3', ...content }: Props) {
  const styles = useThemedStyles(largeCardStyles);
  return (
    <Pressable {...injectTestId(testID)} role="button" aria-label={content.titleText} onPress={onPress}>
      {({ pressed }) => (
        <View style={[styles.container, styles.limited, { marginBottom: 20 }]}>
          <CardPicture {...content} isPressed={pressed} testID={testID} />
          <View style={[styles.band, styles.bandRow]}>
            <BandTexts {...content} testID={testID} />
          </View>
        </View>
      )}
    </Pressable>
  );
}
