/*
 * Builds the menu rows of an exhibitor's page. Each row depends on its own condition, and the
 * order in the array is the order on the page. The rows carry their own press handlers, so the
 * menu needs to know nothing about exhibitors.
 */
import type { MenuRow } from '@/components/cards/DetailMenu';
import type { Translate } from '@/localization/translate';
import { NavigationActions } from '@/navigation/navigationActions';
import type { ExhibitorInfo } from './detailQueries';

interface Request {
  eventId: string;
  exhibitor: ExhibitorInfo;
  /**
   * Passed separately because it isn't a field of the exhibitor: the remote staff query answers
   * it, possibly after the details are shown.
   */
  canRequestAppointment: boolean;
  onMessageSent: () => void;
  translate: Translate;
}

export function buildExhibitorMenu({
  eventId,
  exhibitor,
  canRequestAppointment,
  onMessageSent,
  translate,
}: Request): MenuRow[] {
  const { id: exhibitorId, inboundLeadsEnabled, attachmentCount, linkCount } = exhibitor;
  // Each entry is either a row or the falsy value of its condition. The counts are compared with 0
  // so that a count of 0 or null gives `false` and not a row.
  const rows = [
    inboundLeadsEnabled && {
      id: 'contactUsMenuItem',
      title: translate('Exhibitor-Contact-Us'),
      testID: 'contact-us-menu-card',
      onPress: () => NavigationActions.openExhibitorContact(eventId, exhibitorId, onMessageSent),
    },
    canRequestAppointment && {
      id: 'scheduleAppointmentItem',
      title: translate('Exhibitor-Schedule-Appointment'),
      testID: 'schedule-appointment-menu-card',
      onPress: () =>
        NavigationActions.openAppointmentWebView(eventId, {
          name: translate('Universal-Create'),
          operation: 'create',
          exhibitorId,
        }),
    },
    (attachmentCount ?? 0) > 0 && {
      id: 'filesMenuItem',
      title: translate('Exhibitor-Files'),
      subtitle: String(attachmentCount),
      testID: 'files-menu-card',
      onPress: () => NavigationActions.openAttachmentsScreen(eventId, exhibitorId, 'exhibitor'),
    },
    (linkCount ?? 0) > 0 && {
      id: 'linksMenuItem',
      title: translate('Exhibitor-Links'),
      subtitle: String(linkCount),
      testID: 'links-menu-card',
      onPress: () => NavigationActions.openWeblinksScreen(eventId, exhibitorId, 'exhibitor'),
    },
  ];
  // An empty array adds nothing to the flattened result, so failed conditions disappear. An
  // exhibitor with two files and nothing else gets one row, with the subtitle "2".
  return rows.flatMap((row) => row || []);
}
