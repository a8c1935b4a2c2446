import type { ApolloClient } from '@apollo/client';
import { track } from '@/account/analytics';
import { isPushPublicChannelName } from '@/services/announcements/announcementChannels';
import type { EventKey } from '@/services/eventKey';
import { Logger } from '@/services/logging/logger';
import { mapAttendeeIsGuestToType } from '@/services/reporting/analyticsUtils';
import { getAttendee } from './getAttendee';
import type { IngestedAnnouncement } from './ingestMessages';

interface Attendee {
  id: string | null;
  isGuest?: boolean | null;
}

interface Click extends EventKey {
  notificationId: string;
  channelName: string;
  contentType?: string | null;
  content?: object | null;
  isClickedFromPush?: boolean;
}

const logger = new Logger('Tracking Utils');

const describe = ({ id, isGuest }: Attendee) => ({
  attendeeId: id,
  attendee_type: mapAttendeeIsGuestToType(Boolean(isGuest)),
});

export function publishNotificationClickFact(click: Click, attendee?: Attendee | null): void {
  const { eventId, environment, notificationId, channelName, contentType, content, isClickedFromPush } =
    click;
  if (!attendee || isPushPublicChannelName(channelName)) return;
  const data = { notificationId, hasLinkedContent: !!content, contentType, content, isClickedFromPush };
  try {
    track(
      { id: 'notification_clicked', environment, ...describe(attendee), entity_id: notificationId, data },
      eventId,
    );
  } catch (error) {
    logger.error('Failed to publish notification_clicked fact : ', error);
  }
}

export function publishNotificationReadFact(
  { eventId, environment }: EventKey,
  attendee: Attendee,
  notificationIds: string[],
): void {
  const data = { notificationIds, isRead: true };
  track({ id: 'notification_read', environment, ...describe(attendee), entity_id: null, data }, eventId);
}

/** Sends a fact about delivered announcements. Never rejects, so that a failed fact affects no announcement. */
export async function publishNotificationDeliveryFact(
  client: ApolloClient,
  eventId: string,
  environment: string,
  announcements: IngestedAnnouncement[],
): Promise<void> {
  const ids = announcements
    .filter(({ channelName }) => !isPushPublicChannelName(channelName))
    .map(({ id }) => id);
  if (ids.length === 0) return;
  try {
    const attendee = await getAttendee(client, environment, eventId, 'publishNotificationDeliveryFact');
    if (!attendee) return;
    const data = { notificationDelivered: ids };
    track(
      { id: 'notification_delivered', environment, ...describe(attendee), entity_id: null, data },
      eventId,
    );
  } catch (error) {
    logger.error('Failed to publish notification_delivered fact : ', error);
  }
}
