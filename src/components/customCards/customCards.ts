import { CUSTOM_CARD_TYPES, LINK_TYPES, VALID_DESTINATION_LINKS } from '../constants';

/** A link, a video, or a gallery of links or videos, as the organiser has configured it. */
export interface CustomCard {
  id: string;
  /** The title above the card. */
  name?: string;
  linkText?: string;
  url?: string;
  type?: string;
  targetType?: string;
  targetName?: string;
  exhibitorId?: string;
  thumbnail?: string;
  thumbnailOptimized?: string;
  displayOnHome?: boolean;
  range?: { start?: string | null; end?: string | null }[];
  associatedLinks?: string[];
  associatedVideos?: string[];
}

export type CardsById = Readonly<Record<string, CustomCard>>;

export interface CardMaps {
  links?: CardsById;
  linkGalleries?: CardsById;
  videos?: CardsById;
  videoGalleries?: CardsById;
}

export interface CustomCardPress {
  cardId: string;
  cardType: string;
  linkType: string;
  targetName?: string;
  targetType: string;
  exhibitorId?: string;
  type: string;
  url?: string;
  isGallery?: boolean;
  isSingle?: boolean;
  name: string;
}

export type OnCardPressed = (press: CustomCardPress) => void;

const { CARD, SUB_CARD, TARGET } = CUSTOM_CARD_TYPES;

const OPENABLE_TARGETS: string[] = Object.values(VALID_DESTINATION_LINKS);

/** Removes links that the app can't open, also from galleries. */
function filterCustomCardsByLink(
  links?: CardsById,
  linkGalleries?: CardsById,
): { filteredLinks: CardsById; filteredLinkGalleries: CardsById } {
  if (!links || Array.isArray(links) || Object.keys(links).length === 0) {
    return { filteredLinks: {}, filteredLinkGalleries: {} };
  }
  const filteredLinks = Object.fromEntries(
    Object.entries(links).filter(
      ([, link]) => !link.targetType || OPENABLE_TARGETS.includes(link.targetType),
    ),
  );
  const filteredLinkGalleries = Object.fromEntries(
    Object.entries(linkGalleries ?? {}).map(([id, gallery]) => [
      id,
      { ...gallery, associatedLinks: (gallery.associatedLinks ?? []).filter((link) => filteredLinks[link]) },
    ]),
  );
  return { filteredLinks, filteredLinkGalleries };
}

function describeTarget({ type, url, targetName }: CustomCard) {
  switch (type?.toUpperCase()) {
    case LINK_TYPES.DYNAMIC:
      return { linkType: SUB_CARD.DYNAMIC, targetType: TARGET.DYNAMIC_LINK, targetName: url };
    case LINK_TYPES.WEB:
      return { linkType: SUB_CARD.EXTERNAL, targetType: TARGET.EXTERNAL_URL, targetName: url };
    default:
      return { linkType: SUB_CARD.INTERNAL, targetType: TARGET.PLEXA_PAGE, targetName };
  }
}

export function generateLinkAnalytics(link: CustomCard) {
  const { id, targetType, targetName, exhibitorId } = link;
  return {
    cardId: id,
    cardType: CARD.LINK,
    ...describeTarget(link),
    ...(targetType === TARGET.VIRTUAL_BOOTH && { targetType, targetName }),
    exhibitorId,
  };
}

const generateVideoLinkAnalytics = ({ id, url, exhibitorId }: CustomCard) => ({
  cardId: id,
  cardType: CARD.VIDEO,
  linkType: SUB_CARD.VIDEO_LINK,
  targetName: url,
  targetType: TARGET.VIDEO_LINK,
  type: CARD.WEB,
  url,
  exhibitorId,
});

type CardPlacement = 'single' | 'gallery';

const describePlacement = ({ name = '', linkText = '' }: CustomCard, placement: CardPlacement) =>
  placement === 'single' ? { isSingle: true, name } : { isGallery: true, name: linkText };

export const toLinkPress = (link: CustomCard, placement: CardPlacement): CustomCardPress => ({
  ...generateLinkAnalytics(link),
  ...describePlacement(link, placement),
  type: link.type ?? '',
  url: link.url,
});

export const toVideoPress = (video: CustomCard, placement: CardPlacement): CustomCardPress => ({
  ...generateVideoLinkAnalytics(video),
  ...describePlacement(video, placement),
});

interface FoundCard {
  kind: 'link' | 'video';
  card: CustomCard;
  variant: 'single' | 'onlyOfGallery' | 'gallery';
}

/**
 * Returns the card that the event guide shows for an id. If a gallery has only one card, returns that card with the
 * gallery's name.
 */
export function findCard(id: string, maps: CardMaps): FoundCard | undefined {
  const { filteredLinks, filteredLinkGalleries } = filterCustomCardsByLink(maps.links, maps.linkGalleries);

  function find(kind: FoundCard['kind'], cards: CardsById = {}, gallery?: CustomCard): FoundCard | undefined {
    if (cards[id]) return { kind, card: cards[id], variant: 'single' };
    if (!gallery) return undefined;
    const [firstId, ...others] = (kind === 'link' ? gallery.associatedLinks : gallery.associatedVideos) ?? [];
    if (!firstId || others.length > 0) return { kind, card: gallery, variant: 'gallery' };
    const { name, displayOnHome, range } = gallery;
    const only = cards[firstId];
    return only && { kind, card: { ...only, name, displayOnHome, range }, variant: 'onlyOfGallery' };
  }

  return (
    find('link', filteredLinks, filteredLinkGalleries[id]) ??
    find('video', maps.videos, maps.videoGalleries?.[id])
  );
}
