import type { Examples } from './example';
import { buttons } from './examples/buttons';
import { chips } from './examples/chips';
import { contacts } from './examples/contacts';
import { dialogs } from './examples/dialogs';
import { icons } from './examples/icons';
import { longTexts } from './examples/longTexts';
import { menus } from './examples/menus';
import { notices } from './examples/notices';
import { overlays } from './examples/overlays';
import { photoCards } from './examples/photoCards';
import { pictures } from './examples/pictures';
import { scrolling } from './examples/scrolling';
import { spinners } from './examples/spinners';
import { textInputs } from './examples/textInputs';
import { webPages } from './examples/webPages';

/** The families of components, by the names that the page address takes. */
export const families: Readonly<Record<string, Examples>> = {
  buttons,
  chips,
  contacts,
  dialogs,
  icons,
  longTexts,
  menus,
  notices,
  overlays,
  photoCards,
  pictures,
  scrolling,
  spinners,
  textInputs,
  webPages,
};
