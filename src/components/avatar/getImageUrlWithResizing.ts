const IMAGE_SIZE = '256';

/** Adds the maximum size of avatars to the image's URL, so that the image service returns no larger picture. */
export function getImageUrlWithResizing(imageUrl?: string): string | undefined {
  if (!imageUrl || !URL.canParse(imageUrl)) return imageUrl;
  const url = new URL(imageUrl);
  const isHttpUrl = url.protocol === 'https:' || url.protocol === 'http:';
  if (!isHttpUrl || url.searchParams.has('d')) return imageUrl;
  url.searchParams.append('d', IMAGE_SIZE);
  return url.href;
}
