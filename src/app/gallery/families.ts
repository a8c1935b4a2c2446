import type { Examples } from './example';
import { activityFeed } from './examples/activityFeed';
import { banners } from './examples/banners';
import { blocks } from './examples/blocks';
import { buttons } from './examples/buttons';
import { cards, largeCards } from './examples/cards';
import { chips } from './examples/chips';
import { contacts } from './examples/contacts';
import { customCards } from './examples/customCards';
import { details } from './examples/details';
import { dialogs } from './examples/dialogs';
import { events } from './examples/events';
import { game } from './examples/game';
import { guide } from './examples/guide';
import { headerParts } from './examples/headerParts';
import { headers } from './examples/headers';
import { icons } from './examples/icons';
import { login } from './examples/login';
import { longTexts } from './examples/longTexts';
import { menus } from './examples/menus';
import { networking } from './examples/networking';
import { notices } from './examples/notices';
import { overlays } from './examples/overlays';
import { photoCards } from './examples/photoCards';
import { pictures } from './examples/pictures';
import { profiles } from './examples/profiles';
import { rows } from './examples/rows';
import { screenStates } from './examples/screenStates';
import { scrolling } from './examples/scrolling';
import { skeletons } from './examples/skeletons';
import { spinners } from './examples/spinners';
import { statusCards } from './examples/statusCards';
import { textBoxes } from './examples/textBoxes';
import { textInputs } from './examples/textInputs';
import { topTabs } from './examples/topTabs';
import { video } from './examples/video';
import { webPages } from './examples/webPages';

/** Examples by the name that selects them in the query of the URL: `?component=buttons`. */
export const families: Readonly<Record<string, Examples>> = {
  activityFeed,
  banners,
  blocks,
  buttons,
  cards,
  chips,
  contacts,
  customCards,
  details,
  dialogs,
  events,
  game,
  guide,
  headerParts,
  headers,
  icons,
  largeCards,
  login,
  longTexts,
  menus,
  networking,
  notices,
  statusCards,
  overlays,
  photoCards,
  pictures,
  profiles,
  screenStates,
  rows,
  scrolling,
  skeletons,
  spinners,
  textBoxes,
  textInputs,
  topTabs,
  video,
  webPages,
};
