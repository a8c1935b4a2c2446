/** What an address says behind its question mark, as it stands there: nothing is decoded. */
export const getUrlParams = (url: string): Record<string, string> =>
  Object.fromEntries(
    [...url.matchAll(/[?&]([^=#]+)=([^&#]*)/g)].map(([, key = '', value = '']) => [key, value]),
  );
