/** Whether the value is an http or https URL, and so can't run a script, read a local file or open another app. */
export const isWebUrl = (url: unknown): url is string =>
  typeof url === 'string' && /^https?:\/\/[^\s/?#]/i.test(url);

/**
 * Removes the query, the fragment and the credentials from a URL, to log it. They may contain login codes, signatures
 * and data of attendees.
 */
export const stripUrlSecrets = (url: string) => url.replace(/[?#].*$/s, '').replace(/\/\/[^/]*@/, '//');
