/*
 * Decides which entries the personal menu has and what badge number and spoken label each one
 * gets. `buildMenu` filters a fixed list of pages by the caller's conditions and translates their
 * texts; `describeEntry` then combines one such entry with the current counters. Neither keeps
 * state, so a new count doesn't require building the menu again.
 */
import type { IconName } from '@/components/icons/Icon';
import type { TextKey } from '@/localization/textKey';
import type { Translate } from '@/localization/translate';

/**
 * The order here is the order in the menu. `as const` keeps the IDs as literals, from which
 * `PageId` is derived, while `satisfies` still checks the icons and text keys.
 */
const PAGES = [
  { id: 'badge', icon: 'digital_badge', text: 'Profile-Menu-Digital-Badge' },
  { id: 'announcements', icon: 'spotlight', text: 'Announcements-Screen-Title' },
  { id: 'travel', icon: 'boarding_pass', text: 'Profile-Menu-TravelDetails' },
  { id: 'messages', icon: 'message', text: 'Profile-Menu-Messages' },
  { id: 'connections', icon: 'connections', text: 'Profile-Menu-Connections' },
  { id: 'survey', icon: 'surveys', text: 'ContactDetail-Sections-Surveys' },
  { id: 'settings', icon: 'settings_large', text: 'Profile-Menu-Settings' },
] as const satisfies { id: string; icon: IconName; text: TextKey }[];

export type PageId = (typeof PAGES)[number]['id'];

export interface MenuEntry {
  id: PageId;
  icon: IconName;
  text: string;
  /** Whether the page requires a login. */
  isProtected: boolean;
}

/** What decides which entries the menu has. */
export interface MenuConditions {
  isLoggedIn: boolean;
  isGuest?: boolean | null;
  hasBadge?: boolean | null;
  hasAnnouncements: boolean;
  hasTravel?: boolean;
  hasMessaging: boolean;
  hasConnections?: boolean | null;
  hasSurvey: boolean;
}

export function buildMenu(
  offer: MenuConditions,
  translate: Translate,
  hasAccessPolicy: (id: PageId) => boolean,
): MenuEntry[] {
  // Conditions that are null or undefined, such as those still loading, count as absent. A guest
  // loses only the connections, and logging out removes the badge and travel pages.
  const isPresent: Record<PageId, unknown> = {
    badge: offer.isLoggedIn && offer.hasBadge,
    announcements: offer.hasAnnouncements,
    travel: offer.isLoggedIn && offer.hasTravel,
    messages: offer.hasMessaging,
    connections: offer.hasConnections && !offer.isGuest,
    survey: offer.hasSurvey,
    settings: true,
  };
  // The survey requires a login whatever the policies say; another page does so only if it has an
  // access policy.
  return PAGES.filter(({ id }) => isPresent[id]).map(({ id, icon, text }) => ({
    id,
    icon,
    text: translate(text),
    isProtected: id === 'survey' || hasAccessPolicy(id),
  }));
}

export interface Counters {
  notificationCount?: number;
  unreadMessageCount?: number;
  pendingConnectionCount?: number;
}

/** Returns the number for the badge on an entry's icon, and the entry's label for screen readers. */
export function describeEntry(
  { id, text }: MenuEntry,
  { notificationCount = 0, unreadMessageCount = 0, pendingConnectionCount = 0 }: Counters,
  isLoggedIn: boolean,
  translate: Translate,
): { badgeCount: number; accessibilityLabel: string } {
  // Puts the entry's text before the count's wording, so that a screen reader says both.
  const counted = (badgeCount: number, words = '') => ({
    badgeCount,
    accessibilityLabel: `${text} ${words}`,
  });
  if (id === 'announcements' && notificationCount > 0) {
    const words = translate('NotificationCount-Accessibility', { announcementsCount: notificationCount });
    return counted(notificationCount, words);
  }
  if (id === 'messages' && unreadMessageCount > 0) {
    const words = translate('UnreadMessageCount-Accessibility', { messagesCount: unreadMessageCount });
    // With three unread messages, the badge number is 3 when logged in and 0 when logged out.
    return counted(isLoggedIn ? unreadMessageCount : 0, words);
  }
  if (id === 'connections' && pendingConnectionCount > 0) {
    const values = { pendingconnectionsCount: pendingConnectionCount };
    return counted(pendingConnectionCount, translate('Connections-PendingCount-Accessibility', values));
  }
  // Reached by pages that have no counter and by those whose count is zero.
  return counted(0);
}
