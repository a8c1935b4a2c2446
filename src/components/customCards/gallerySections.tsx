import { useState } from 'react';
import { useStylesContext } from '@/theme';
import { PhotoCardListSection } from '../eventGuide/PhotoCardListSection';
import {
  getImagePressHandler,
  type LinkHandlers,
  PLACEHOLDER_IMAGE_KEY,
  toPhotoCard,
  type VideoHandlers,
} from './cardContent';
import { type CardsById, type CustomCard, toLinkPress, toVideoPress } from './customCards';
import { getLinkImages, getVideoImages, type Preview } from './previews';
import { usePreviews } from './usePreviews';

/** How many cards are visible before the user scrolls the gallery. */
const INITIAL_PREVIEW_COUNT = 2;

/** Together with the gallery's own padding, the space that every section of the event guide has below it. */
const SPACE_BELOW = { marginBottom: 16 };

const pick = (cards: CardsById = {}, ids: readonly string[] = []) => ids.flatMap((id) => cards[id] ?? []);

export function LinkGallerySection({
  linkGallery,
  links,
  onLinkCardPressed,
  getImageFromUrl,
}: { linkGallery: CustomCard; links?: CardsById } & LinkHandlers) {
  if (!linkGallery.displayOnHome) return null;
  return (
    <Gallery
      title={linkGallery.name}
      cards={pick(links, linkGallery.associatedLinks)}
      search={(link) => getLinkImages(link, getImageFromUrl)}
      onPress={(link) => onLinkCardPressed?.(toLinkPress(link, 'gallery'))}
      testID="link-gallery"
    />
  );
}

export function VideoGallerySection({
  videoGallery,
  videos,
  ...handlers
}: { videoGallery: CustomCard; videos?: CardsById } & VideoHandlers) {
  if (!videoGallery.displayOnHome) return null;
  return (
    <Gallery
      title={videoGallery.name}
      cards={pick(videos, videoGallery.associatedVideos)}
      search={(video) => getVideoImages(video, handlers.getImageFromUrl)}
      showPlayIcon
      onPress={(video) => getImagePressHandler(video, handlers)?.(toVideoPress(video, 'gallery'))}
      onTextPress={(video) => handlers.onVideoCardPressedNonVideo?.(toVideoPress(video, 'gallery'))}
      testID={videoGallery.id}
    />
  );
}

interface Props {
  title?: string;
  cards: readonly CustomCard[];
  search: (card: CustomCard) => Promise<Preview>;
  showPlayIcon?: boolean;
  onPress: (card: CustomCard) => void;
  onTextPress?: (card: CustomCard) => void;
  testID: string;
}

function Gallery({ title = '', cards, search, showPlayIcon, onPress, onTextPress, testID }: Props) {
  const { linkGallery } = useStylesContext().styles.screens.eventGuide;
  const [wasScrolled, setWasScrolled] = useState(false);
  const getPreview = usePreviews(wasScrolled ? cards : cards.slice(0, INITIAL_PREVIEW_COUNT), search);
  return (
    <PhotoCardListSection
      title={title}
      items={cards.map((card) => ({ ...toPhotoCard(card, getPreview(card)), showPlayIcon, card }))}
      placeholderName={PLACEHOLDER_IMAGE_KEY}
      onItemPressed={({ card }) => onPress(card)}
      onTextContainerPress={onTextPress && (({ card }) => onTextPress(card))}
      onViewableFocusChanged={([first]) => setWasScrolled((before) => before || first !== 0)}
      styles={{ ...linkGallery, sectionContainer: [linkGallery.sectionContainer, SPACE_BELOW] }}
      testID={testID}
    />
  );
}
