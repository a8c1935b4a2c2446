import { getConfigChannelNames, readPubNubConfig } from '@/database/announcements/pubNubConfigs';
import { getEventDatabase } from '@/database/eventDatabase';
import { getSignedInAttendeeId } from '@/database/people/attendeeQueries';
import type { PushMessage } from '@/platform/push/types';
import { isPushPublicChannelName } from '@/services/announcements/announcementChannels';
import { getPayload } from '@/services/announcements/pushNotifications';
import { asString } from '@/theme/records';

/**
 * Whether a push message is meant for the current user of its event. After an offline logout, the messages for the
 * former attendee keep arriving until the service has been told of the logout.
 */
export async function isForUser(message: PushMessage): Promise<boolean> {
  const data = getPayload(message);
  const channelName = asString(data?.channelName);
  if (!channelName || isPushPublicChannelName(channelName)) return true;
  const database = await getEventDatabase(asString(data?.environment) ?? '', asString(data?.entityId) ?? '');
  const config = await readPubNubConfig(database, await getSignedInAttendeeId(database));
  return getConfigChannelNames(config).includes(channelName);
}
