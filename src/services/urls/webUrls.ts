/** Whether it is the address of something on the web, and so no script, no file of the phone and no other app. */
export const isWebUrl = (url: unknown): url is string =>
  typeof url === 'string' && /^https?:\/\/[^\s/?#]/i.test(url);

/** Queries carry login codes, signatures and data of attendees, which don't belong in logs. */
export const stripUrlSecrets = (url: string) => url.replace(/[?#].*$/s, '').replace(/\/\/[^/]*@/, '//');
