import { getPreferredLocales } from '@/platform/device/deviceLocale';

/** "zh-Hant-TW" is also met by "zh-Hant", "zh-TW" and "zh", in this order. */
function getWiderTags(tag: string): string[] {
  const [language = '', ...subtags] = tag.split('-');
  const script = subtags.find((subtag) => /^[a-z]{4}$/i.test(subtag));
  const region = subtags.find((subtag) => /^([a-z]{2}|\d{3})$/i.test(subtag));
  const pairs = [script, region].filter(Boolean).map((subtag) => `${language}-${subtag}`);
  return [tag, ...pairs, language];
}

export const getDeviceLocale = (): string => getPreferredLocales()[0] ?? 'en-US';

/** The one of the codes that comes closest to what the user prefers to read. */
export const findBestAvailableLanguage = (codes: readonly string[]): string | undefined =>
  getPreferredLocales()
    .flatMap(getWiderTags)
    .find((tag) => codes.includes(tag));
