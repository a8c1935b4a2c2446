import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStylesContext } from '@/theme';
import { GuideSectionTitle } from '../eventGuide/GuideSectionTitle';
import { LargePhotoCard3 } from '../largePhotoCards/LargePhotoCard3';
import { VideoPhotoCard } from '../largePhotoCards/VideoPhotoCard';
import { PhotoCard, type PhotoCardProps } from '../photoCards/PhotoCard';
import { MAX_COLUMN_WIDTH } from '../tabletLayout';
import {
  getImagePressHandler,
  type LinkHandlers,
  PLACEHOLDER_IMAGE_KEY,
  toLargeCard,
  toPhotoCard,
  type VideoHandlers,
} from './cardContent';
import { type CustomCard, toLinkPress, toVideoPress } from './customCards';
import { getLinkImages, getVideoImages } from './previews';
import { usePreviews } from './usePreviews';

interface Look {
  /** Keeps the card small even if it has a picture. */
  forceHorizontal?: boolean;
}

export function SingleLinkSection({
  link,
  forceHorizontal,
  onLinkCardPressed,
  getImageFromUrl,
}: { link: CustomCard } & Look & LinkHandlers) {
  const getPreview = usePreviews(link.displayOnHome ? [link] : [], (card) =>
    getLinkImages(card, getImageFromUrl),
  );
  if (!link.displayOnHome) return null;
  const preview = getPreview(link);
  const open = () => onLinkCardPressed?.(toLinkPress(link, 'single'));
  return (
    <Section title={link.name} testID="single-link-view">
      {preview.previewImageUrl && !forceHorizontal ? (
        <LargePhotoCard3 {...toLargeCard(link, preview)} onPress={open} testID="single-link-largephotocard" />
      ) : (
        <SmallCard {...toPhotoCard(link, preview)} onPress={open} testID="single-link-photocard" />
      )}
    </Section>
  );
}

export function SingleVideoSection({
  video,
  forceHorizontal,
  ...handlers
}: { video: CustomCard } & Look & VideoHandlers) {
  const getPreview = usePreviews(video.displayOnHome ? [video] : [], (card) =>
    getVideoImages(card, handlers.getImageFromUrl),
  );
  if (!video.displayOnHome) return null;
  const preview = getPreview(video);
  const play = () => getImagePressHandler(video, handlers)?.(toVideoPress(video, 'single'));
  const open = () => handlers.onVideoCardPressedNonVideo?.(toVideoPress(video, 'single'));
  return (
    <Section title={video.name} testID={`single-video-largephotocard-view-${video.id}`}>
      {preview.previewImageUrl && !forceHorizontal ? (
        <View style={styles.card}>
          <VideoPhotoCard
            {...toLargeCard(video, preview)}
            videoID={preview.videoID}
            showYTPlayerCard={preview.showYTPlayerCard}
            onImagePress={play}
            onTextContainerPress={open}
            testID={`single-video-largephotocard-${video.id}`}
          />
        </View>
      ) : (
        <SmallCard
          {...toPhotoCard(video, preview)}
          showPlayIcon
          onPress={play}
          onTextContainerPress={open}
          testID={`single-video-photocard-${video.id}`}
        />
      )}
    </Section>
  );
}

function Section({ title = '', testID, children }: { title?: string; testID: string; children: ReactNode }) {
  const { photoCardView } = useStylesContext().styles.screens.eventGuide.singleLink;
  return (
    <View testID={testID}>
      <GuideSectionTitle title={title} />
      <View style={photoCardView}>{children}</View>
    </View>
  );
}

function SmallCard(card: PhotoCardProps) {
  const { horizontal } = useStylesContext().styles.screens.eventGuide.singleLink.photoCard;
  // The width in the style table only fits one phone.
  const shadow = { ...horizontal.shadow, width: '100%' } as const;
  return (
    <View style={styles.card}>
      <PhotoCard
        {...card}
        horizontal
        placeholderName={PLACEHOLDER_IMAGE_KEY}
        styles={{ horizontal: { ...horizontal, shadow } }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { maxWidth: MAX_COLUMN_WIDTH, marginBottom: 20 },
});
