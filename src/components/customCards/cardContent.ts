import { operatingSystem } from '@/platform/device/operatingSystem';
import { stripUrlScheme } from '../utilities/urls';
import { isOnVideoSite } from '../videoSites/videoUrls';
import type { CustomCard, OnCardPressed } from './customCards';
import type { GetImageFromUrl, Preview } from './previews';

export const PLACEHOLDER_IMAGE_KEY = 'group_3';

export interface LinkHandlers {
  onLinkCardPressed?: OnCardPressed;
  getImageFromUrl: GetImageFromUrl;
}

export interface VideoHandlers {
  /** Plays the video inside the app. */
  onVideoCardPressed?: OnCardPressed;
  /** Opens the URL of the video as a link. */
  onVideoCardPressedNonVideo?: OnCardPressed;
  getImageFromUrl: GetImageFromUrl;
}

export const getImagePressHandler = ({ url = '' }: CustomCard, handlers: VideoHandlers) =>
  operatingSystem === 'ios' && isOnVideoSite(url)
    ? handlers.onVideoCardPressed
    : handlers.onVideoCardPressedNonVideo;

export const toPhotoCard = ({ id, linkText = '', url }: CustomCard, { previewImageUrl }: Preview) => ({
  id,
  imageURL: previewImageUrl,
  title: linkText,
  subtitle1: stripUrlScheme(url),
  subtitleIcon: 'link_small' as const,
  subtitleNumberOfLines: 1,
});

export const toLargeCard = ({ linkText = '', url }: CustomCard, { previewImageUrl }: Preview) => ({
  imageURL: previewImageUrl,
  placeHolderName: PLACEHOLDER_IMAGE_KEY,
  titleText: linkText,
  subtitleText: stripUrlScheme(url),
  subtitleIcon: 'link_small' as const,
});
