import { NavigationActions } from '@/navigation/navigationActions';
import { openEventPage } from './eventPageLinks';

interface InternalLink {
  linkDestination: string;
  environment: string;
  eventId: string;
  exhibitorId?: string | null;
  /** The key of a page that every event has, or the id of a custom page. */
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
