import { NavigationActions } from '@/navigation/navigationActions';

type OpenPage = (environment: string, eventId: string) => void;

/** The pages that every event has, by the keys that organisers' links use. */
const EVENT_PAGES = new Map<string, OpenPage>([
  ['ATTENDEE_LIST', (_environment, eventId) => NavigationActions.openAttendees(eventId)],
  ['ATTENDEE_PROFILE', (_environment, eventId) => NavigationActions.openCurrentUserDetail(eventId)],
  ['VIDEO_DISCUSSIONS', (_environment, eventId) => NavigationActions.openDiscussions(eventId)],
  ['EVENT', NavigationActions.navigateToHomeTab],
  ['EXHIBITORS', (_environment, eventId) => NavigationActions.openExhibitors(eventId)],
  ['GAME', NavigationActions.openGames],
  ['SCHEDULE', (environment, eventId) => NavigationActions.openSchedule(environment, eventId)],
  ['SESSIONS', NavigationActions.openSessions],
  ['SPONSORS', (_environment, eventId) => NavigationActions.openSponsors(eventId)],
]);

export const isEventPage = (pageKey: string): boolean => EVENT_PAGES.has(pageKey);

/** Opens the page with the given key. Returns false if no page has it. */
export function openEventPage(pageKey: string, environment: string, eventId: string): boolean {
  const open = EVENT_PAGES.get(pageKey);
  open?.(environment, eventId);
  return open !== undefined;
}
