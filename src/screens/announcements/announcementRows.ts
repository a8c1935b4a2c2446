import type { ANNOUNCEMENT_FRAGMENT } from '@/graphql/operations/announcements';
import { TIME_WITH_ZONE } from '@/localization/dates/timeFormats';
import type { LocaleToolkit } from '@/localization/localeToolkit';
import {
  ApptAnnouncementActionType,
  isApptAnnouncementChannel,
  isInformationalApptAnnouncement,
} from '@/services/announcements/announcementChannels';
import type { ResultOf } from '@/services/gql';
import { filterStrings } from '@/services/lists';
import { LINKED_PAGE_TYPES } from '@/shared/notifications/tappedNotification';
import { formatPerson } from '@/shared/people/formatPerson';

export type Announcement = ResultOf<typeof ANNOUNCEMENT_FRAGMENT>;
export type AppointmentEntity = NonNullable<NonNullable<Announcement['metadata']>['entity']>;

type Texts = Pick<LocaleToolkit, 'translate' | 'formatDateTime'>;

const DAY = { weekday: 'short', month: 'short', day: 'numeric' } as const;

const { INVITE, UPDATE, CANCEL, ACCEPT, DECLINE, PROPOSE } = ApptAnnouncementActionType;

function describeAppointment(entity: AppointmentEntity, { translate, formatDateTime }: Texts): string {
  const [actor, ...others] = filterStrings(entity.actors);
  if (actor === undefined) return '';
  const [firstName, ...lastNames] = actor.trim().split(/\s+/);
  const person = formatPerson.fullName({ person: { firstName, lastName: lastNames.join(' ') }, translate });
  const start = entity.startTime ?? '';
  const title = entity.title ?? '';
  const date = formatDateTime(start, { ...DAY, ...TIME_WITH_ZONE });

  switch (entity.action?.toUpperCase()) {
    case INVITE:
      return translate('Announcements-AppointmentInvitation-Body', {
        host: person,
        title,
        date,
        hostCount: others.length,
      });
    case UPDATE: {
      const { location } = entity;
      const update = { title, date: formatDateTime(start, DAY), time: formatDateTime(start, TIME_WITH_ZONE) };
      return location
        ? translate('Announcements-AppointmentUpdateWithLocation-Body', { ...update, location })
        : translate('Announcements-AppointmentUpdate-Body', update);
    }
    case CANCEL:
      return translate('Announcements-AppointmentCancel-Body', { title, date });
    case ACCEPT:
      return translate('Announcements-AppointmentAccept-Body', { attendee: person, title, date });
    case DECLINE:
      return translate('Announcements-AppointmentDecline-Body', { attendee: person, title, date });
    case PROPOSE:
      return translate('Announcements-AppointmentProposeTime-Body', { attendee: person, title });
    default:
      return '';
  }
}

/**
 * Whether all texts of an announcement about an appointment are strings. Channels don't check what is published in
 * them.
 */
const isWellFormed = ({ action, title, startTime, location, recipientStatus }: AppointmentEntity) =>
  [action, title, startTime, location, recipientStatus].every((text) => typeof (text ?? '') === 'string');

/**
 * Returns an announcement about an appointment with a text in the app's language and time zone, and with a link to the
 * appointment unless that was cancelled. If the appointment's data is malformed, the text is empty, and there is no
 * link.
 */
function getAnnouncementWithApptSpecificContent(announcement: Announcement, texts: Texts): Announcement {
  const entity = announcement.metadata?.entity;
  if (!entity || !isWellFormed(entity))
    return { ...announcement, body: '', linkedContent: null, metadata: null };
  const body = describeAppointment(entity, texts);
  if (!body || entity.action?.toUpperCase() === CANCEL) {
    return { ...announcement, body, linkedContent: null };
  }
  const content = { type: LINKED_PAGE_TYPES.SCHEDULE, id: entity.entityId, name: entity.title };
  return { ...announcement, body, linkedContent: { contentType: 'LinkedPage', content } };
}

const findCancelledIds = (announcements: readonly Announcement[]): ReadonlySet<string> =>
  new Set(
    announcements.flatMap(({ metadata }) => {
      const entity = metadata?.entity;
      return entity && isWellFormed(entity) && entity.action?.toUpperCase() === CANCEL ? entity.entityId : [];
    }),
  );

/** Updates an announcement that was sent before the attendee accepted its appointment, or before that was cancelled. */
function bringUpToDate(
  announcement: Announcement,
  acceptedIds: ReadonlySet<string>,
  cancelledIds: ReadonlySet<string>,
): Announcement {
  const entity = announcement.metadata?.entity;
  if (!entity) return announcement;
  const withNews = (news: Partial<AppointmentEntity>): Announcement => ({
    ...announcement,
    metadata: { ...announcement.metadata, entity: { ...entity, ...news } },
  });
  if (cancelledIds.has(entity.entityId)) return withNews({ canAccept: false, canDecline: false });
  const isAccepted = entity.action?.toUpperCase() === INVITE && acceptedIds.has(entity.entityId);
  return isAccepted ? withNews({ recipientStatus: 'CONFIRMED' }) : announcement;
}

/** Returns the announcements to list. Those about appointments are left out once they are read. */
export const toAnnouncementRows = (
  announcements: readonly Announcement[],
  texts: Texts,
  acceptedIds: ReadonlySet<string> = new Set(),
): Announcement[] => {
  const cancelledIds = findCancelledIds(announcements);
  return announcements.flatMap((announcement) => {
    if (!isApptAnnouncementChannel(announcement.channelName)) return announcement;
    if (announcement.isRead) return [];
    const row = getAnnouncementWithApptSpecificContent(announcement, texts);
    return bringUpToDate(row, acceptedIds, cancelledIds);
  });
};

/**
 * Whether an announcement is an invitation that the attendee can still answer. It is marked as read when it is
 * answered, not when it is seen.
 */
export function awaitsAnswer({
  channelName,
  metadata,
}: Pick<Announcement, 'channelName' | 'metadata'>): boolean {
  const entity = metadata?.entity;
  if (!entity || !isApptAnnouncementChannel(channelName) || isInformationalApptAnnouncement(metadata))
    return false;
  const isConfirmed = entity.recipientStatus?.toLowerCase() === 'confirmed';
  return !isConfirmed && !entity.hasConflict && Boolean(entity.canAccept || entity.canDecline);
}
