import { Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { Photo } from '../images/Photo';
import { VideoPlayIcon } from '../photoCards/VideoPlayIcon';
import { resolveTestId } from '../testIds';

export interface LargeVideoPhotoCardProps {
  title?: string;
  imageURL?: string;
  duration?: string;
  placeholderName?: string;
  onPress?: () => void;
  showPlayIcon?: boolean;
  showDuration?: boolean;
  testID?: string;
}

/** A card with the thumbnail of a video, in the full width of the screen. Only the component gallery shows it. */
export function LargeVideoPhotoCard({
  title,
  imageURL,
  duration = '  --  ',
  placeholderName,
  onPress,
  showPlayIcon,
  showDuration,
  testID = 'large-video-photo-card',
}: LargeVideoPhotoCardProps) {
  const { translate } = useLocale();
  const { videoCard } = useStylesContext().styles.cards;
  const { width } = useWindowDimensions();
  return (
    <View {...resolveTestId({ testID })} style={[{ width, height: (width * 9) / 16 }, videoCard.container]}>
      <Photo
        accessible
        accessibilityLabel={title}
        uri={imageURL}
        placeholderName={placeholderName}
        style={StyleSheet.absoluteFill}
        testID={`${testID}-thumbnail`}
      />
      <View style={videoCard.centerContent}>
        <Pressable
          {...resolveTestId({ testID }, '-play-button')}
          role="button"
          aria-label={translate('Video-Play-Accessibility')}
          onPress={onPress}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <VideoPlayIcon showPlayIcon={showPlayIcon} containerStyle="large" />
        </Pressable>
      </View>
      {showDuration && (
        <View style={videoCard.durationContent}>
          <Text
            {...resolveTestId({ testID }, '-duration')}
            role="timer"
            aria-label={duration}
            style={videoCard.durationText}
          >
            {duration}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.5 } });
