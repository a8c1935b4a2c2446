import { getEventDatabase } from '@/database/eventDatabase';
import { isAppInLivePreview } from '@/services/settings/configuration';
import type { Model } from '../../resolverFramework/models';
import type { ResolverModule } from '../../resolverFramework/resolverContext';
import type { EventRecord } from '../directory/eventRecord';

/** Which documents are downloaded: those for the preview, for an anonymous user, or for an attendee. */
type EventReplicationSummary = {
  id: string;
  isAuthenticated: boolean;
  hasPreviewChannel: boolean;
  hasDeviceChannel: boolean;
  hasUserChannel: boolean;
  isDownloaded: boolean;
  isPreviewDownloaded: boolean;
};

async function replicationSummaryResolver({
  id,
  environment,
  isEventDownloaded,
}: EventRecord): Promise<Model<EventReplicationSummary>> {
  const database = await getEventDatabase(environment, id);
  const has = async (type: string) => Boolean(await database.getDocument(type));

  const user = await database.getDocument<{ attendeeId?: string }>('UserData');
  const isAuthenticated = Boolean(user?.attendeeId);
  const hasUserChannel = await has('Event');
  const hasAppConfig = await has('EventAppConfig');
  const hasPreviewChannel =
    hasUserChannel &&
    (await has('EventMobileSettings')) &&
    (hasAppConfig || isAppInLivePreview() || (await has('EventPreviewConfig')));
  const hasDeviceChannel = isEventDownloaded && hasAppConfig;

  return {
    id,
    isAuthenticated,
    hasPreviewChannel,
    hasDeviceChannel,
    hasUserChannel,
    isDownloaded: isAuthenticated ? hasUserChannel : hasDeviceChannel,
    isPreviewDownloaded: hasPreviewChannel,
    __typename: 'EventReplicationSummary',
  };
}

export const eventReplicationSummaryResolvers: ResolverModule = {
  EventRecord: { replicationSummary: replicationSummaryResolver },
};
