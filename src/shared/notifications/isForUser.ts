import { getConfigChannelNames, readPubNubConfig } from '@/database/announcements/pubNubConfigs';
import { getEventDatabase } from '@/database/eventDatabase';
import { getSignedInAttendeeId } from '@/database/people/attendeeQueries';
import type { PushMessage } from '@/platform/push/types';
import { isPushPublicChannelName } from '@/services/announcements/announcementChannels';
import { getPayload } from '@/services/announcements/pushNotifications';
import { asString } from '@/theme/records';

/**
 * Whether a push message is for whoever uses its event now. After a logout without a network, those for the attendee
 * go on coming until the service has heard of it.
 */
export async function isForUser(message: PushMessage): Promise<boolean> {
  const data = getPayload(message);
  const channelName = asString(data?.channelName);
  if (!channelName || isPushPublicChannelName(channelName)) return true;
  const database = await getEventDatabase(asString(data?.environment) ?? '', asString(data?.entityId) ?? '');
  const config = await readPubNubConfig(database, await getSignedInAttendeeId(database));
  return getConfigChannelNames(config).includes(channelName);
}
