import { openLink } from '@/components/links/openLink';
import { NavigationActions } from '@/navigation/navigationActions';
import type { TappedNotification } from '@/navigation/routeParams';
import {
  isApptAnnouncementChannel,
  isPushPublicChannelName,
} from '@/services/announcements/announcementChannels';
import { Logger } from '@/services/logging/logger';
import { APPOINTMENT_TYPES } from '@/shared/appointments/appointmentConstants';
import { LINKED_PAGE_TYPES } from '@/shared/notifications/tappedNotification';

/** Makes a screen replace the current one, with a button back to the event guide. */
const IN_PLACE = ['REPLACE', true] as const;

export const logger = new Logger('NotificationClickHandler');

function openLinkedPage({ content, eventId, environment, channelName }: TappedNotification): void {
  const { type, id = '', name = '' } = content ?? {};
  switch (type) {
    case LINKED_PAGE_TYPES.HOME:
      NavigationActions.navigateToHomeTab(environment, eventId);
      break;
    case LINKED_PAGE_TYPES.SESSIONS:
      NavigationActions.openSessionDetail(environment, eventId, id, ...IN_PLACE);
      break;
    case LINKED_PAGE_TYPES.SPEAKERS:
      NavigationActions.openSpeakerDetail(environment, eventId, id, ...IN_PLACE);
      break;
    case LINKED_PAGE_TYPES.EXHIBITORS:
      NavigationActions.openExhibitorDetail(environment, eventId, id, ...IN_PLACE);
      break;
    case LINKED_PAGE_TYPES.FLOOR_PLAN:
      NavigationActions.openVenueMap(environment, eventId, undefined, undefined, false, ...IN_PLACE);
      break;
    case LINKED_PAGE_TYPES.SCHEDULE:
      if (id && isApptAnnouncementChannel(channelName)) {
        const { APPOINTMENT } = APPOINTMENT_TYPES;
        NavigationActions.openViewAppointmentWebView(eventId, name, id, APPOINTMENT, null, ...IN_PLACE);
      } else NavigationActions.openSchedule(environment, eventId);
      break;
    case LINKED_PAGE_TYPES.CUSTOM_PAGES:
      NavigationActions.openCustomPage(environment, eventId, id, ...IN_PLACE);
      break;
    case LINKED_PAGE_TYPES.SURVEYS:
      NavigationActions.openSurveyWebView(environment, eventId, ...IN_PLACE);
      break;
  }
}

async function openWebUrl(url?: string): Promise<void> {
  if (!url) return;
  try {
    // Keeps characters that are already encoded, such as `%20`.
    await openLink(encodeURI(url.trim()).replace(/%25([\da-f]{2})/gi, '%$1'));
  } catch (error) {
    logger.error('Unable to open url!', { url, error });
  }
}

/** Opens the list of announcements. If the announcement isn't public, the user has to log in first. */
export function openDefault(
  { eventId, environment, channelName }: TappedNotification,
  hasAttendee: boolean,
): void {
  if (hasAttendee || !channelName || isPushPublicChannelName(channelName)) {
    NavigationActions.openAnnouncements(environment, eventId, ...IN_PLACE);
  } else NavigationActions.openLogin(environment, eventId, { redirect: 'Announcements' });
}

export function openDestination(tapped: TappedNotification, hasAttendee: boolean): void {
  if (tapped.contentType === 'LinkedPage') openLinkedPage(tapped);
  else if (tapped.contentType === 'WebUrl') {
    NavigationActions.openAnnouncements(tapped.environment, tapped.eventId, ...IN_PLACE);
    void openWebUrl(tapped.content?.href);
  } else openDefault(tapped, hasAttendee);
}
