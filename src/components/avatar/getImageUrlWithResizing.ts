const IMAGE_SIZE = '256';

/** Asks the image service for a picture no larger than an avatar needs. */
export function getImageUrlWithResizing(address?: string): string | undefined {
  if (!address || !URL.canParse(address)) return address;
  const url = new URL(address);
  const isWebAddress = url.protocol === 'https:' || url.protocol === 'http:';
  if (!isWebAddress || url.searchParams.has('d')) return address;
  url.searchParams.append('d', IMAGE_SIZE);
  return url.href;
}
