import { Logger } from '@/services/logging/logger';

const logger = new Logger('PhotoCard-stripUrlScheme');

/**
 * Splits any URI reference: group 2 is the scheme, 4 the authority, 5 the path, 7 the query and 9 the
 * fragment.
 */
export const uriReference = /^(([^:/?#]+):)?(\/\/([^/?#]*))?([^?#]*)(\?([^#]*))?(#(.*))?/;

/** Returns the host of a URL without "www.", as cards show it below the title of a link. */
export function stripUrlScheme(url?: string | null): string {
  if (!url) return '';
  try {
    return new URL(url).hostname.replace(/^www\./, '');
  } catch {
    // Logs neither the query, which may contain an attendee's codes, nor the error, which quotes the whole URL.
    logger.warn('Invalid url error', { url: url.replace(/[?#].*/s, '') });
    return url;
  }
}
