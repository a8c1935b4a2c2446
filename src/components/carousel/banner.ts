/**
 * Holds the data shapes, template names and small text rules that the carousel's components share.
 */
export const TEXT_AND_COLOR = 'TEXT_AND_COLOR';
export const FULL_IMAGE = 'FULL_IMAGE';
export const ICONS = 'ICONS';

/**
 * Width divided by height, so a box 375 points wide is 200 points high.
 */
export const BANNER_ASPECT_RATIO = 1.875;

type Text = string | null;

export interface BannerImageAsset {
  assetUriOptimized?: Text;
  assetUri?: Text;
  altText?: Text;
}

/** The fields of a banner that are shown. Press handlers get the whole record. */
export interface BannerContent {
  title?: Text;
  body?: Text;
  buttonText?: Text;
  textAlignment?: Text;
  fontColor?: Text;
  backgroundColor?: Text;
  imageAsset?: BannerImageAsset | null;
}

export interface PagePosition {
  pageIndex: number;
  totalPages: number;
}

/**
 * Empty strings count as missing, just like null.
 */
export const hasText = ({ title, body, buttonText }: BannerContent) => Boolean(title || body || buttonText);

/**
 * The match is exact. Null, undefined or an unlisted value gives left alignment.
 */
export function getAlignment({ textAlignment }: BannerContent) {
  if (textAlignment === 'CENTER') return { alignItems: 'center', textAlign: 'center' } as const;
  if (textAlignment === 'RIGHT') return { alignItems: 'flex-end', textAlign: 'right' } as const;
  return { alignItems: 'flex-start', textAlign: 'left' } as const;
}
