import { Parser } from 'htmlparser2';
import { fetchAndRetryIfServerBusy, RequestBuilder } from '@/services/http';
import { isWebUrl } from '@/services/urls/webUrls';
import { linkPreviewImages } from '@/shared/links/linkPreviewImages';

const RETRIES = { maxDelay: 3000 };

/** Returns the URL of the first preview image in the page's metadata, which may be relative, or an empty string. */
function findPreview(html: string): string {
  let preview = '';
  const parser = new Parser({
    onopentag(name, { property, itemprop, content }) {
      if (name !== 'meta' || !content || (property !== 'og:image' && itemprop !== 'image')) return;
      preview = content;
      parser.pause();
    },
  });
  parser.end(html);
  return preview;
}

/** Returns the absolute URL of a web page's preview image, or an empty string if it has none. */
async function imageFetchClient(url: string): Promise<string> {
  if (!isWebUrl(url)) return '';
  const download = new AbortController();
  const request = new RequestBuilder({ url, signal: download.signal })
    .get()
    .header('Accept', 'text/html, */*')
    .build();
  const response = await fetchAndRetryIfServerBusy(request, RETRIES);
  // Phones would otherwise go on downloading the whole video or document.
  if (!/html/i.test(response.headers.get('Content-Type') ?? '')) {
    download.abort();
    return '';
  }
  const preview = findPreview(await response.text());
  const imageUrl = preview && new URL(preview, response.url || url).href;
  return isWebUrl(imageUrl) ? imageUrl : '';
}

/** Returns the URL if the service responds with status 200, otherwise an empty string. */
async function youTubeImageValidation(url: string): Promise<string> {
  const { status } = await fetchAndRetryIfServerBusy(new Request(url), RETRIES);
  return status === 200 ? url : '';
}

/**
 * Returns the URL of a card's image, or an empty string. With `checkOnly`, `url` is the image itself; otherwise it is a
 * page with a preview image.
 */
export async function getImageFromUrl(cardId: string, url: string, checkOnly = false): Promise<string> {
  if (checkOnly) return youTubeImageValidation(url);
  const known = linkPreviewImages.getImageLinks(cardId, url);
  if (known) return known;
  const image = await imageFetchClient(url);
  linkPreviewImages.setImageLinks(cardId, url, image);
  return image;
}
