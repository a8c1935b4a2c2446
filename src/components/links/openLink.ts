import { Linking } from 'react-native';

/** What a text from outside may make the phone do: show a page or a screen of this app, start a mail or a call. */
export const isSafeLink = (url: string): boolean => /^(https?|mailto|tel|zizazivizeri):/i.test(url);

/** Opens the address outside the app. Fails when nothing on the phone can. */
export async function openLink(url: string): Promise<void> {
  try {
    if (!isSafeLink(url)) throw new Error('The address is no page, screen, mail or call.');
    await Linking.openURL(url);
  } catch (cause) {
    throw new Error('Provided URL can not be handled', { cause });
  }
}
