import { operatingSystem } from '@/platform/device/operatingSystem';
import { findYouTubeVideo, getYouTubeThumbnailUrl } from '../videoSites/videoUrls';
import type { CustomCard } from './customCards';

/** The picture of the page at the address; with `checkOnly` the address itself, if a picture is there. */
export type GetImageFromUrl = (cardId: string, url: string, checkOnly?: boolean) => Promise<string>;

export interface Preview {
  /** Empty when there is none. */
  previewImageUrl: string;
  videoID?: string;
  showYTPlayerCard?: boolean;
}

/** A card whose picture can't be had shows a placeholder. */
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
