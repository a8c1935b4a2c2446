import { uriReference } from '../utilities/addresses';

const YOUTUBE = 'youtube.com';
const YOUTUBE_SHORT = 'youtu.be';
const WISTIA_MEDIA = /^https?:\/\/[^./]+\.(wistia\.com|wi\.st)\/medias\//;

function split(url: string) {
  const [, , , , host = '', path = '', , query = ''] = uriReference.exec(url) ?? [];
  const pairs = query.split('&').map((pair) => pair.split('='));
  return { host, path, v: pairs.findLast(([key]) => key === 'v')?.[1] ?? '' };
}

/** For an address of YouTube: its video as "/" and the id, and the id where the query names it. */
export function findYouTubeVideo(url: string): { videoID: string; v: string } | undefined {
  const { host, path, v } = split(url);
  if (host.includes(YOUTUBE)) return { videoID: v ? `/${v}` : path, v };
  return host.includes(YOUTUBE_SHORT) ? { videoID: path, v } : undefined;
}

export const getYouTubeThumbnail = (videoID: string) => `https://img.youtube.com/vi${videoID}/mqdefault.jpg`;

/** Takes the id with or without the "/" before it. */
export const getYouTubePlayer = (videoID: string, query: string) =>
  `https://www.youtube.com/embed/${videoID.replace(/^\//, '')}?${query}`;

export const isOnVideoSite = (url: string) =>
  ['youtube', 'vimeo', 'wistia', YOUTUBE_SHORT].some((site) => url.includes(site));

/** The player that starts the video of a page at YouTube, Wistia or Vimeo. Other addresses stay as they are. */
export function getEmbedAddress(src: string): string {
  const { host, path, v } = split(src);
  if (host.includes(YOUTUBE) && v) return getYouTubePlayer(v, 'autoplay=1');
  if (!path) return src;
  if (host.includes(YOUTUBE_SHORT)) return getYouTubePlayer(path, 'autoplay=1');
  if (WISTIA_MEDIA.test(src)) {
    return `https://fast.wistia.net/embed/iframe/${path.replace('/medias/', '')}?autoPlay=true`;
  }
  if (host.includes('vimeo.com')) {
    // The address of a player names its video after "video".
    const video = /^\/(?:channels\/\w+|video)\/(\d+)/.exec(path)?.[1] ?? path.slice(1);
    return `https://player.vimeo.com/video/${video}?autoplay=1`;
  }
  return src;
}
