const IMAGE_SIZE = '256';

/** Adds the parameter to the URL that makes the image service return a picture no larger than avatars need. */
export function getImageUrlWithResizing(imageUrl?: string): string | undefined {
  if (!imageUrl || !URL.canParse(imageUrl)) return imageUrl;
  const url = new URL(imageUrl);
  const isHttpUrl = url.protocol === 'https:' || url.protocol === 'http:';
  if (!isHttpUrl || url.searchParams.has('d')) return imageUrl;
  url.searchParams.append('d', IMAGE_SIZE);
  return url.href;
}
