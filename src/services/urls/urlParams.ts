/** Returns the query parameters of a URL, without decoding them. */
export const getUrlParams = (url: string): Record<string, string> =>
  Object.fromEntries(
    [...url.matchAll(/[?&]([^=#]+)=([^&#]*)/g)].map(([, key = '', value = '']) => [key, value]),
  );
