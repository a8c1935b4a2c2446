import { SectionScheduler } from '../eventGuide/SectionScheduler';
import { type CardMaps, findCard, type OnCardPressed } from './customCards';
import { LinkGallerySection, VideoGallerySection } from './gallerySections';
import type { GetImageFromUrl } from './previews';
import { SingleLinkSection, SingleVideoSection } from './singleSections';

export interface CustomCardsProps extends CardMaps {
  onLinkCardPressed: OnCardPressed;
  onVideoCardPressed: OnCardPressed;
  getImageFromUrl: GetImageFromUrl;
}

/** The organiser's card with this id, which is visible only during its scheduled times. */
export function LinkSection({ id, curTime, ...props }: CustomCardsProps & { id: string; curTime?: Date }) {
  const found = findCard(id, props);
  if (!found) return null;
  const { kind, card, variant } = found;
  const { links, videos, onLinkCardPressed, onVideoCardPressed, getImageFromUrl } = props;
  const forLinks = { onLinkCardPressed, getImageFromUrl };
  const forVideos = { onVideoCardPressed, onVideoCardPressedNonVideo: onLinkCardPressed, getImageFromUrl };
  const forceHorizontal = variant === 'onlyOfGallery';

  const linkSection =
    variant === 'gallery' ? (
      <LinkGallerySection {...forLinks} linkGallery={card} links={links} />
    ) : (
      <SingleLinkSection {...forLinks} link={card} forceHorizontal={forceHorizontal} />
    );
  const videoSection =
    variant === 'gallery' ? (
      <VideoGallerySection {...forVideos} videoGallery={card} videos={videos} />
    ) : (
      <SingleVideoSection {...forVideos} video={card} forceHorizontal={forceHorizontal} />
    );

  return (
    <SectionScheduler range={card.range} alwaysDisplay={!card.range} curTime={curTime}>
      {kind === 'link' ? linkSection : videoSection}
    </SectionScheduler>
  );
}

export function LinkSectionContainer({
  cardsOrder = [],
  ...props
}: CustomCardsProps & { cardsOrder?: string[] }) {
  return cardsOrder.map((id) => <LinkSection key={id} id={id} {...props} />);
}
