import { copyDeep } from '../records';
import { activityFeeds } from './activityFeeds';
import { badges } from './badges';
import { bannerNotification } from './bannerNotification';
import { banners } from './banners';
import { buttons } from './buttons';
import { cards } from './cards';
import { detailScreens } from './detailScreens';
import { emptyState } from './emptyState';
import { eventDiscoveryScreens } from './eventDiscoveryScreens';
import { headers } from './headers';
import { icons } from './icons';
import { lists } from './lists';
import { loading } from './loading';
import { menus } from './menus';
import { messaging } from './messaging';
import { modals } from './modals';
import { navigation } from './navigation';
import { pills } from './pills';
import { placeholders } from './placeholders';
import { profiles } from './profiles';
import { screens } from './screens';
import { snackBars } from './snackBars';
import { stickers } from './stickers';
import type { ResolvedStyles } from './styleTable';
import { textFields } from './textFields';
import { toggleSwitch } from './toggleSwitch';
import { tooltip } from './tooltip';
import { truncatedText } from './truncatedText';
import { webviews } from './webviews';

/**
 * The style tables, in the order in which their references are resolved. A reference made with `color` must point to
 * a slot before its own. Stored configurations may reference any slot, even one that no component uses.
 */
const families = {
  activityFeeds,
  badges,
  banners,
  bannerNotification,
  icons,
  cards,
  detailScreens,
  eventDiscoveryScreens,
  modals,
  buttons,
  lists,
  menus,
  messaging,
  navigation,
  textFields,
  snackBars,
  tooltip,
  emptyState,
  truncatedText,
  screens,
  webviews,
  headers,
  loading,
  stickers,
  placeholders,
  toggleSwitch,
  pills,
  profiles,
};

export type StyleTables = typeof families;

/** The style tables as components read them: `styles.badges.notificationBadge.badge`. */
export type DefaultStyles = ResolvedStyles<StyleTables>;

/** Returns a new copy of the style tables, since each runtime configuration replaces the references in its copy. */
export const getDefaultStyles = (): StyleTables => copyDeep(families);
