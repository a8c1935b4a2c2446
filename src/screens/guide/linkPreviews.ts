import { Parser } from 'htmlparser2';
import { fetchAndRetryIfServerBusy, RequestBuilder } from '@/services/http';
import { isWebUrl } from '@/services/urls/webUrls';
import { linkPreviewImages } from '@/shared/links/linkPreviewImages';

const RETRIES = { maxDelay: 3000 };

/** The picture that a page names first as its own, as the page writes it. */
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

/** The address of a web page's preview picture; empty when it has none. */
async function imageFetchClient(url: string): Promise<string> {
  if (!isWebUrl(url)) return '';
  const download = new AbortController();
  const request = new RequestBuilder({ url, signal: download.signal })
    .get()
    .header('Accept', 'text/html, */*')
    .build();
  const response = await fetchAndRetryIfServerBusy(request, RETRIES);
  // Phones would go on loading all of a film or a document.
  if (!/html/i.test(response.headers.get('Content-Type') ?? '')) {
    download.abort();
    return '';
  }
  const preview = findPreview(await response.text());
  const imageUrl = preview && new URL(preview, response.url || url).href;
  return isWebUrl(imageUrl) ? imageUrl : '';
}

/** The address if a picture answers there, else empty. */
async function youTubeImageValidation(url: string): Promise<string> {
  const { status } = await fetchAndRetryIfServerBusy(new Request(url), RETRIES);
  return status === 200 ? url : '';
}

/** The picture for a card: the preview of its page, or with `checkOnly` the picture at the address itself. */
export async function getImageFromUrl(cardId: string, url: string, checkOnly = false): Promise<string> {
  if (checkOnly) return youTubeImageValidation(url);
  const known = linkPreviewImages.getImageLinks(cardId, url);
  if (known) return known;
  const image = await imageFetchClient(url);
  linkPreviewImages.setImageLinks(cardId, url, image);
  return image;
}
