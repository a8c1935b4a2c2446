import { NavigationActions } from '@/navigation/navigationActions';
import { openEventPage } from './eventPageLinks';

/** Where a card's link can lead inside the app. */
export const VALID_DESTINATION_LINKS = Object.freeze({
  ATTENDEE_LIST: 'ATTENDEE_LIST',
  ATTENDEE_PROFILE: 'ATTENDEE_PROFILE',
  CUSTOM_PAGES: 'CUSTOM_PAGES',
  EVENT: 'EVENT',
  EXHIBITORS: 'EXHIBITORS',
  GAME: 'GAME',
  SCHEDULE: 'SCHEDULE',
  SESSIONS: 'SESSIONS',
  SPONSORS: 'SPONSORS',
  VIDEO_DISCUSSIONS: 'VIDEO_DISCUSSIONS',
  VIRTUAL_BOOTH: 'VIRTUAL_BOOTH',
});

interface InternalLink {
  linkDestination: string;
  environment: string;
  eventId: string;
  exhibitorId?: string | null;
  /** The key of a page, else the id of a custom page. */
  targetName?: string | null;
}

export function navigateForInternalLink({
  linkDestination,
  environment,
  eventId,
  exhibitorId,
  targetName,
}: InternalLink): void {
  if (targetName && openEventPage(targetName, environment, eventId)) return;
  if (linkDestination === 'VIRTUAL_BOOTH' && exhibitorId) {
    NavigationActions.openExhibitorDetail(environment, eventId, exhibitorId);
  } else if (linkDestination === 'PLEXA_PAGE' && targetName) {
    NavigationActions.openCustomPage(environment, eventId, targetName);
  }
}
