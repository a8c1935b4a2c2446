import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { usePressed } from '../buttons/usePressed';
import { CardPressTarget } from '../cards/CardPressTarget';
import { VideoPlayIcon } from '../photoCards/VideoPlayIcon';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import {
  BandButton,
  type BandButtonProps,
  type BandTextProps,
  type BandTextStyles,
  BandTexts,
  CardPicture,
  largeCardStyles,
  type PictureProps,
} from './cardParts';
import { YouTubePlayer } from './YouTubePlayer';

interface Props extends PictureProps, BandTextProps, BandButtonProps {
  titleText: string;
  /** Whether to embed the YouTube player for `videoID` instead of showing the thumbnail. */
  showYTPlayerCard?: boolean;
  videoID?: string;
  onImagePress?: () => void;
  onTextContainerPress?: () => void;
  style?: BandTextStyles & { scrimOuter?: StyleProp<ViewStyle>; scrimMiddle?: StyleProp<ViewStyle> };
  testID?: string;
}

/** A card with a video, or its thumbnail, above the texts. */
export function VideoPhotoCard({
  showYTPlayerCard = false,
  videoID = '',
  onImagePress,
  onTextContainerPress,
  style,
  testID = 'large-photo-card-1',
  ...content
}: Props) {
  const styles = useThemedStyles(largeCardStyles);
  const { isPressed, pressHandlers } = usePressed();
  return (
    <View {...injectTestId(testID)}>
      <View style={[styles.container, styles.limited]}>
        {showYTPlayerCard ? (
          <YouTubePlayer videoID={videoID} />
        ) : (
          <>
            <CardPicture {...content} aspectRatio={16 / 9} isPressed={isPressed} testID={testID} />
            <VideoPlayIcon
              // Vimeo's thumbnails already contain a play icon.
              showPlayIcon={!content.imageURL.includes('vimeo')}
              containerStyle="medium"
              styles={isPressed && styles.pressed}
            />
            <CardPressTarget
              {...pressHandlers}
              aria-label={content.titleText}
              onPress={onImagePress}
              testID={`${testID}-image-button`}
            />
          </>
        )}
        <Pressable
          {...injectTestId(`${testID}-text-section`)}
          // If the band were a single accessible element, screen readers couldn't reach the button inside.
          accessible={!content.buttonText}
          onPress={onTextContainerPress}
          style={[styles.band, style?.scrimOuter]}
        >
          <View style={[styles.bandRow, style?.scrimMiddle]}>
            <BandTexts {...content} style={style} testID={testID} />
            <BandButton {...content} testID={testID} />
          </View>
        </Pressable>
      </View>
    </View>
  );
}
