/*
 * Checks which entries the menu has, and in which order, for different kinds of users.
 */
import { translate } from '@/localization/appTranslation';
import { buildMenu, type MenuConditions } from './menu';

/**
 * Has every condition met, so that each case names only what it changes.
 */
const everything: MenuConditions = {
  isLoggedIn: true,
  hasBadge: true,
  hasAnnouncements: true,
  hasTravel: true,
  hasMessaging: true,
  hasConnections: true,
  hasSurvey: true,
};

test.each<[string, Partial<MenuConditions>, string]>([
  ['an attendee', {}, 'badge announcements travel messages connections survey settings'],
  ['a visitor', { isLoggedIn: false, hasSurvey: false }, 'announcements messages connections settings'],
  ['a guest', { isGuest: true }, 'badge announcements travel messages survey settings'],
])('the menu entries of %s', (_, offer, ids) => {
  // No page has an access policy here, which affects only `isProtected`, not which entries are
  // present.
  const menu = buildMenu({ ...everything, ...offer }, translate, () => false);
  expect(menu.map(({ id }) => id).join(' ')).toBe(ids);
});
