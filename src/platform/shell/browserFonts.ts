import { Roboto_400Regular } from '@expo-google-fonts/roboto/400Regular';
import { Roboto_500Medium } from '@expo-google-fonts/roboto/500Medium';
import { Roboto_700Bold } from '@expo-google-fonts/roboto/700Bold';
import { Roboto_900Black } from '@expo-google-fonts/roboto/900Black';
import { Asset } from 'expo-asset';

const WEIGHTS = { 400: Roboto_400Regular, 500: Roboto_500Medium, 700: Roboto_700Bold, 900: Roboto_900Black };

/** Phones bring their own font. Browsers get theirs from the page, which loads only the weights it shows. */
export function loadBrowserFonts(): void {
  for (const [weight, file] of Object.entries(WEIGHTS)) {
    document.fonts.add(new FontFace('Roboto', `url(${Asset.fromModule(file).uri})`, { weight }));
  }
}
