import { createQueue } from '@/platform/documentDatabase/queue';
import type { DevicePushToken } from '@/services/announcements/announcementChannels';
import type { EventDatabase } from '../eventDatabase';
import { systemDatabase } from '../systemDatabase';
import { getPubNubConfigForEvent } from './pubNubQueries';

export type Keyset = { publishKey: string; subscribeKey: string };

/** A channel, with the timetoken up to which the phone has stored its messages. */
export type PubNubChannel = { name: string; timeToken: string | null };

/** PubNub keys and channels for an event, granted to an attendee or, without `attendeeId`, to the anonymous user. */
export type PubNubConfig = {
  eventId: string;
  environment: string;
  attendeeId?: string;
  uuid: string;
  authKey: string;
  channels: PubNubChannel[];
  push: Keyset;
  inApp: Keyset;
  /** Whether push registrations use the in-app keyset. */
  isDefault: boolean;
  /** The device for which the channels are registered for push notifications. */
  device?: DevicePushToken;
  /** Access code to request a new key, in case this one has expired when the push registrations are removed. */
  accessCode?: string | null;
};

/** The platform's response to a request for PubNub access. */
export type PubNubGrant = Pick<PubNubConfig, 'authKey' | 'push' | 'inApp'> & {
  channels: string[];
  isDefault?: boolean | null;
};

const RETIRED = 'RetiredPubNubConfig';

/**
 * Runs changes to configurations, announcements and read lists one after the other. Each change reads a document,
 * modifies it and saves it, so simultaneous ones would overwrite each other.
 */
export const enqueueAnnouncementWrite = createQueue();

export const getPubNubConfigDocumentId = (eventId: string, attendeeId?: string | null): string =>
  attendeeId ? `${eventId}/${attendeeId}` : eventId;

export const readPubNubConfig = (database: EventDatabase, attendeeId?: string | null) =>
  database.getDocument<PubNubConfig>('PubNub', getPubNubConfigDocumentId(database.eventId, attendeeId));

export const getPushKeyset = ({ isDefault, inApp, push }: PubNubConfig): Keyset => (isDefault ? inApp : push);

export const getConfigChannelNames = (config?: Pick<PubNubConfig, 'channels'> | null): string[] =>
  config?.channels?.map(({ name }) => name) ?? [];

/**
 * Removes the attendee's configuration from the event, or all configurations if no attendee is given. Each is kept in
 * the system database until the phone is online to remove its push registrations and to revoke its key.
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
