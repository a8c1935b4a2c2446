import { Roboto_400Regular } from '@expo-google-fonts/roboto/400Regular';
import { Roboto_500Medium } from '@expo-google-fonts/roboto/500Medium';
import { Roboto_700Bold } from '@expo-google-fonts/roboto/700Bold';
import { Roboto_900Black } from '@expo-google-fonts/roboto/900Black';
import { Asset } from 'expo-asset';

const WEIGHTS = { 400: Roboto_400Regular, 500: Roboto_500Medium, 700: Roboto_700Bold, 900: Roboto_900Black };

/** Registers the font for browsers, which only load the weights that a page uses. Phones have a font of their own. */
export function loadBrowserFonts(): void {
  for (const [weight, file] of Object.entries(WEIGHTS)) {
    document.fonts.add(new FontFace('Roboto', `url(${Asset.fromModule(file).uri})`, { weight }));
  }
}
