import type { ApolloClient } from '@apollo/client';
import type PubNub from 'pubnub';
import {
  getConfigChannelNames,
  type PubNubConfig,
  readPubNubConfig,
} from '@/database/announcements/pubNubConfigs';
import { getEventContext, getEventDatabase } from '@/database/eventDatabase';
import { PUB_NUB_CONFIG_QUERY, UPDATE_PUB_NUB_CONFIG } from '@/graphql/operations/pubNub';
import { createQueue } from '@/platform/documentDatabase/queue';
import { checkIfEmptyChannels, type DevicePushToken } from '@/services/announcements/announcementChannels';
import { isAppInLivePreview } from '@/services/settings/configuration';
import { getEventRecord } from '../eventRecords';
import { createPubNubClient, isForbidden } from './pubNubClient';

/** A planner's preview has no announcements. */
export const isNotificationsVisible = (): boolean => !isAppInLivePreview();

export interface EventKey {
  eventId: string;
  environment: string;
}

/** The live client, and the configuration that it speaks with. */
export interface PubNubConnection {
  pubNub: PubNub;
  config: PubNubConfig;
}

const MAX_RETRIES = 3;

/** Holds the connection of the event in use. The app has one manager for its whole run. */
export class PubNubManager {
  eventId: string | null = null;
  environment: string | null = null;
  deviceToken: DevicePushToken = {};
  /** Messages and catch-ups are taken in one after the other. */
  readonly enqueueIncoming = createQueue();
  private readonly enqueueRefresh = createQueue();
  private connection?: PubNubConnection;
  private listener?: PubNub.Listener;

  /** With the app-wide client: every operation names its event in its context. */
  constructor(readonly client: ApolloClient) {}

  getPubNubConfigs(): PubNubConfig | null {
    return this.connection?.config ?? null;
  }

  getChannelNames(): string[] {
    return getConfigChannelNames(this.connection?.config);
  }

  /** Makes the event the one in use. The listener hears its live client until `unsubscribeChannelsForEvent`. */
  enter({ eventId, environment }: EventKey, listener: PubNub.Listener): void {
    this.disconnect();
    this.eventId = eventId;
    this.environment = environment;
    this.listener = listener;
  }

  /** Needs no network. Push registrations stay. */
  unsubscribeChannelsForEvent(eventId: string): void {
    if (eventId !== this.eventId) return;
    this.disconnect();
    this.eventId = null;
  }

  disconnect(): void {
    const pubNub = this.connection?.pubNub;
    this.connection = undefined;
    pubNub?.removeAllListeners();
    pubNub?.destroy(true);
  }

  /** The configuration of whoever uses the event now. Any event's can be read beside the one in use. */
  async getPubNubConfig({ eventId, environment }: EventKey, shouldRefetch = false): Promise<PubNubConfig> {
    const record = await getEventRecord(this.client, environment, eventId);
    const { data } = await this.client.query({
      query: PUB_NUB_CONFIG_QUERY,
      variables: { eventId, shouldRefetch, accessCode: record?.accessCode },
      context: { ...(await getEventContext(environment, eventId)), queryDeduplication: false },
      fetchPolicy: 'no-cache',
    });
    const config = data?.event?.user.pubNubConfig;
    if (!config) throw new Error(`Event ${eventId} has no configuration for announcements`);
    return config;
  }

  async saveConfig(pubNubConfig: PubNubConfig): Promise<void> {
    await this.client.mutate({
      mutation: UPDATE_PUB_NUB_CONFIG,
      variables: { pubNubConfig },
      context: await getEventContext(pubNubConfig.environment, pubNubConfig.eventId),
      fetchPolicy: 'no-cache',
    });
  }

  /** Brings the connection of the event in use up to date. After a failure the last good one stays. */
  updatePubNubManager(event: EventKey, { shouldRefetchFromServer = false } = {}): Promise<PubNubConnection> {
    const checkInUse = () => {
      if (event.eventId !== this.eventId) throw new Error(`Event ${event.eventId} is not open`);
    };
    return this.enqueueRefresh(async () => {
      checkInUse();
      const config = await this.getPubNubConfig(event, shouldRefetchFromServer);
      const current = this.connection;
      const fits =
        current?.config.uuid === config.uuid &&
        current.config.inApp.subscribeKey === config.inApp.subscribeKey;
      const pubNub = fits ? current.pubNub : await createPubNubClient(config, config.inApp);
      checkInUse();
      if (pubNub !== this.connection?.pubNub) {
        this.disconnect();
        if (this.listener) pubNub.addListener(this.listener);
      }
      pubNub.setAuthKey(config.authKey);
      this.connection = { pubNub, config };
      return this.connection;
    });
  }

  /** Calls the service, and again while the failure is worth it: with a new key when it has refused the one at hand. */
  async withValidKey<Result>(
    event: EventKey,
    call: (pubNub: PubNub) => Promise<Result>,
    isWorthRetrying = isForbidden,
  ): Promise<Result> {
    let shouldRefetchFromServer = false;
    for (let retries = 0; ; retries++) {
      const { pubNub } = await this.updatePubNubManager(event, { shouldRefetchFromServer });
      try {
        return await call(pubNub);
      } catch (failure) {
        if (retries >= MAX_RETRIES || !isWorthRetrying(failure)) throw failure;
        shouldRefetchFromServer = isForbidden(failure);
      }
    }
  }

  /** From the service's own now: what was published before comes by the catch-up. */
  subscribeChannels(): void {
    const channels = this.getChannelNames();
    if (!checkIfEmptyChannels(channels)) this.connection?.pubNub.subscribe({ channels });
  }

  /** Notes that the channel has been taken in up to the timetoken. */
  async storePosition(reader: PubNubConfig, channel: string, timeToken: string): Promise<void> {
    if (this.connection?.config.uuid !== reader.uuid) return;
    // The key and the device may be newer than the connection's, and a logout may have taken it all away.
    const database = await getEventDatabase(reader.environment, reader.eventId);
    const config = await readPubNubConfig(database, reader.attendeeId);
    if (!config) return;
    const channels = config.channels.map((each) => (each.name === channel ? { ...each, timeToken } : each));
    await this.saveConfig({ ...config, channels });
  }
}
