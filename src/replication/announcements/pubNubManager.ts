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
import type { EventKey } from '@/services/eventKey';
import { isAppInLivePreview } from '@/services/settings/configuration';
import { getEventRecord } from '../eventRecords';
import { createPubNubClient, isForbidden } from './pubNubClient';

/** Whether the app has announcements. An organiser's live preview has none. */
export const isNotificationsVisible = (): boolean => !isAppInLivePreview();

/** The client for live messages, and its configuration. */
export interface PubNubConnection {
  pubNub: PubNub;
  config: PubNubConfig;
}

const MAX_RETRIES = 3;

/** Manages the PubNub connection of the open event. The app has one manager as long as it runs. */
export class PubNubManager {
  eventId: string | null = null;
  environment: string | null = null;
  deviceToken: DevicePushToken = {};
  /** Queue in which live messages and catch-ups are processed one after another. */
  readonly enqueueIncoming = createQueue();
  private readonly enqueueRefresh = createQueue();
  private connection?: PubNubConnection;
  private listener?: PubNub.Listener;

  /** Takes the Apollo client of the whole app, since each operation names its event in its context. */
  constructor(readonly client: ApolloClient) {}

  getPubNubConfigs(): PubNubConfig | null {
    return this.connection?.config ?? null;
  }

  getChannelNames(): string[] {
    return getConfigChannelNames(this.connection?.config);
  }

  /** Sets the open event, and the listener for its live messages. Both remain until `unsubscribeChannelsForEvent`. */
  enter({ eventId, environment }: EventKey, listener: PubNub.Listener): void {
    this.disconnect();
    this.eventId = eventId;
    this.environment = environment;
    this.listener = listener;
  }

  /** Disconnects the event when the user leaves it. Works offline, and keeps the push registrations. */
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

  /** Returns the configuration for the event's current user. The event needn't be the open one. */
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

  /**
   * Updates the connection of the open event to its current configuration. If that fails, the previous connection
   * stays.
   */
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

  /**
   * Calls the service, and repeats the call if it fails with an error for which `isWorthRetrying` returns true. By
   * default, that is only the refusal of the key. After a refusal, the next call uses a new key.
   */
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

  /** Subscribes to messages that are published from now on. Earlier ones are read from the history. */
  subscribeChannels(): void {
    const channels = this.getChannelNames();
    if (!checkIfEmptyChannels(channels)) this.connection?.pubNub.subscribe({ channels });
  }

  /** Stores the timetoken up to which all messages of the channel have been processed. */
  async storePosition(reader: PubNubConfig, channel: string, timeToken: string): Promise<void> {
    if (this.connection?.config.uuid !== reader.uuid) return;
    // Uses the stored configuration: it may have a newer key and device than that of the connection, and a logout may
    // have deleted it.
    const database = await getEventDatabase(reader.environment, reader.eventId);
    const config = await readPubNubConfig(database, reader.attendeeId);
    if (!config) return;
    const channels = config.channels.map((each) => (each.name === channel ? { ...each, timeToken } : each));
    await this.saveConfig({ ...config, channels });
  }
}
