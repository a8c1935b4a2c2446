import { Linking } from 'react-native';

/** What a text from outside may make the phone do: show a page or a screen of this app, start a mail or a call. */
export const isSafeLink = (url: string): boolean => /^(https?|mailto|tel|zizazivizeri):/i.test(url);

/** "fair.example/offers", perhaps with a port: nothing that has a scheme, and no mail. */
const URL_WITHOUT_SCHEME = /^[^\s:/?#@]+\.[^\s:/?#@]+(:\d+)?([/?#]|$)/;

/** Planners type web addresses with and without a scheme, which phones don't open without one. */
export function withScheme(url: string): string {
  const trimmed = url.trim();
  return URL_WITHOUT_SCHEME.test(trimmed) ? `https://${trimmed}` : trimmed;
}

/** Opens the address outside the app. Fails when nothing on the phone can. */
export async function openLink(url: string): Promise<void> {
  try {
    const fullUrl = withScheme(url);
    if (!isSafeLink(fullUrl)) throw new Error('The address is no page, screen, mail or call.');
    await Linking.openURL(fullUrl);
  } catch (cause) {
    throw new Error('Provided URL can not be handled', { cause });
  }
}
