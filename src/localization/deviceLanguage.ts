import { getPreferredLocales } from '@/platform/device/deviceLocale';

/** Returns the language tag and its less specific forms. For "zh-Hant-TW", these are "zh-Hant", "zh-TW" and "zh". */
function getWiderTags(tag: string): string[] {
  const [language = '', ...subtags] = tag.split('-');
  const script = subtags.find((subtag) => /^[a-z]{4}$/i.test(subtag));
  const region = subtags.find((subtag) => /^([a-z]{2}|\d{3})$/i.test(subtag));
  const pairs = [script, region].filter(Boolean).map((subtag) => `${language}-${subtag}`);
  return [tag, ...pairs, language];
}

export const getDeviceLocale = (): string => getPreferredLocales()[0] ?? 'en-US';

/** Returns the code that best matches the user's preferred languages. */
export const findBestAvailableLanguage = (codes: readonly string[]): string | undefined =>
  getPreferredLocales()
    .flatMap(getWiderTags)
    .find((tag) => codes.includes(tag));
