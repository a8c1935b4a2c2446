import { Logger } from '@/services/logging/logger';

const logger = new Logger('PhotoCard-stripUrlScheme');

/**
 * Splits any URI reference: group 2 is the scheme, 4 the authority, 5 the path, 7 the query and 9 the
 * fragment.
 */
export const uriReference = /^(([^:/?#]+):)?(\/\/([^/?#]*))?([^?#]*)(\?([^#]*))?(#(.*))?/;

/** The site of a web address, as cards show it under a link's title. */
export function stripUrlScheme(url?: string | null): string {
  if (!url) return '';
  try {
    return new URL(url).hostname.replace(/^www\./, '');
  } catch {
    // The query may hold an attendee's codes, which stay out of logs. The error would quote it.
    logger.warn('Invalid url error', { url: url.replace(/[?#].*/s, '') });
    return url;
  }
}
