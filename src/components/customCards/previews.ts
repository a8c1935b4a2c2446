import { operatingSystem } from '@/platform/device/operatingSystem';
import { findYouTubeVideo, getYouTubeThumbnailUrl } from '../videoSites/videoUrls';
import type { CustomCard } from './customCards';

/**
 * Returns the URL of a picture for the page. With `checkOnly`, `url` is the picture itself, and is returned if the
 * picture exists.
 */
export type GetImageFromUrl = (cardId: string, url: string, checkOnly?: boolean) => Promise<string>;

export interface Preview {
  /** Empty if there is no picture. */
  previewImageUrl: string;
  videoID?: string;
  showYTPlayerCard?: boolean;
}

/** Returns an empty URL if the search fails. The card then shows a placeholder. */
const orNone = (search: Promise<string>) => search.catch(() => '');

export const getThumbnail = (card: CustomCard) => card.thumbnailOptimized || card.thumbnail || '';

export async function getLinkImages(link: CustomCard, getImageFromUrl: GetImageFromUrl): Promise<Preview> {
  const { id, url, thumbnail } = link;
  return { previewImageUrl: thumbnail || (url ? await orNone(getImageFromUrl(id, url)) : '') };
}

export async function getVideoImages(video: CustomCard, getImageFromUrl: GetImageFromUrl): Promise<Preview> {
  const { id, url = '' } = video;
  if (getThumbnail(video)) return { previewImageUrl: getThumbnail(video) };
  const youTube = findYouTubeVideo(url);
  if (youTube) {
    const { videoID, v } = youTube;
    const previewImageUrl = await orNone(getImageFromUrl(v, getYouTubeThumbnailUrl(videoID), true));
    return { previewImageUrl, videoID, showYTPlayerCard: operatingSystem === 'ios' };
  }
  return { previewImageUrl: /vimeo|wistia/.test(url) ? await orNone(getImageFromUrl(id, url)) : '' };
}
