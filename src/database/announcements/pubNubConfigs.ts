import { createQueue } from '@/platform/documentDatabase/queue';
import type { DevicePushToken } from '@/services/announcements/announcementChannels';
import type { EventDatabase } from '../eventDatabase';
import { systemDatabase } from '../systemDatabase';
import { getPubNubConfigForEvent } from './pubNubQueries';

export type Keyset = { publishKey: string; subscribeKey: string };

/** With the timetoken of the newest message that has been taken in. */
export type PubNubChannel = { name: string; timeToken: string | null };

/** What the platform has granted one user of an event: an attendee, or the visitor. */
export type PubNubConfig = {
  eventId: string;
  environment: string;
  attendeeId?: string;
  uuid: string;
  authKey: string;
  channels: PubNubChannel[];
  push: Keyset;
  inApp: Keyset;
  /** Push registrations use the in-app keyset. */
  isDefault: boolean;
  /** Under which the channels were registered for push messages. */
  device?: DevicePushToken;
  /** For a new key, should this one have expired when the registrations have to go. */
  accessCode?: string | null;
};

/** As the platform answers it. */
export type PubNubGrant = Pick<PubNubConfig, 'authKey' | 'push' | 'inApp'> & {
  channels: string[];
  isDefault?: boolean | null;
};

const RETIRED = 'RetiredPubNubConfig';

/** Configurations, announcements and read lists are read, changed and written back: one change at a time. */
export const enqueueAnnouncementWrite = createQueue();

export const getPubNubConfigDocumentId = (eventId: string, attendeeId?: string | null): string =>
  attendeeId ? `${eventId}/${attendeeId}` : eventId;

export const readPubNubConfig = (database: EventDatabase, attendeeId?: string | null) =>
  database.getDocument<PubNubConfig>('PubNub', getPubNubConfigDocumentId(database.eventId, attendeeId));

export const getPushKeyset = ({ isDefault, inApp, push }: PubNubConfig): Keyset => (isDefault ? inApp : push);

export const getConfigChannelNames = (config?: Pick<PubNubConfig, 'channels'> | null): string[] =>
  config?.channels?.map(({ name }) => name) ?? [];

/**
 * Takes the attendee's configuration, or without one all, out of the event. Each waits in the system's database
 * until its push registrations are removed and its key is revoked, which takes the network.
 */
export const retirePubNubConfigs = (database: EventDatabase, attendeeId?: string | null): Promise<void> =>
  enqueueAnnouncementWrite(async () => {
    const configs = (await getPubNubConfigForEvent(database)) as PubNubConfig[];
    for (const config of configs.filter((stored) => !attendeeId || stored.attendeeId === attendeeId)) {
      await systemDatabase.saveAppDocument(RETIRED, config.uuid, { config });
      await database.deleteDocument('PubNub', getPubNubConfigDocumentId(database.eventId, config.attendeeId));
    }
  });

export const getRetiredPubNubConfigs = async (): Promise<PubNubConfig[]> =>
  (await systemDatabase.getDocuments<{ config: PubNubConfig }>(RETIRED)).map(({ config }) => config);

export const deleteRetiredPubNubConfig = ({ uuid }: PubNubConfig) =>
  systemDatabase.deleteAppDocument(RETIRED, uuid);
