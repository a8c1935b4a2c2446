/*
 * Passes events by name from senders to subscribers that don't know each other. Each `Broadcaster`
 * keeps an array of handlers per event name, which is replaced and never changed in place, so a
 * `send` under way keeps the array it started with.
 */
import { Logger } from './logging/logger';

export const broadcastEvents = {
  APP_INITIALIZED: 'appInitialized',
  COVERED_DIALOGS_REMOVED: 'coveredDialogsRemoved',
  EVENT_STATE_DOWNLOADED_OR_IDLE: 'eventStateDownloadedOrIdle',
  EVENT_DELETED: 'eventDeleted',
  LOGIN_CHANGED: 'loginChanged',
  NAVIGATING_TO_NEW_SCREEN: 'newScreen',
  RECEIVED_BRANDED_EVENTS_LIST: 'receivedBrandedEventsList',
  NAVIGATION_READY: 'navigationReady',
  SUBSCRIPTIONS_RECONNECTED: 'subscriptionsReconnected',
  USER_DATA_REMOVED: 'userDataRemoved',
} as const;

export const eventPreviewEvents = {
  APP_CONFIG_UPDATED: 'appConfigUpdated',
} as const;

type Handler = (payload?: unknown) => void;

export class Broadcaster {
  private readonly handlers = new Map<string, Handler[]>();
  private readonly logger = new Logger('Broadcaster');

  constructor(readonly name: string = '') {
    if (!name) this.logger.error('Broadcaster not initialized with name');
  }

  subscribe<Payload>(eventName: string, handler: (payload: Payload) => void): (() => void) | undefined {
    // The caller gets no function to unsubscribe in this case, hence the `?.()` where it is
    // called.
    if (!eventName || !handler) {
      this.logger.error("Can't subscribe to a null or undefined event");
      return undefined;
    }
    this.handlers.set(eventName, [...(this.handlers.get(eventName) ?? []), handler as Handler]);
    return () => this.unsubscribe(eventName, handler);
  }

  /** Replaces the array of handlers. If it changed the array during `send`, `send` would skip the next handler. */
  unsubscribe<Payload>(eventName: string, handler: (payload: Payload) => void): void {
    // Compares by identity, so the same function must be passed as to `subscribe`. All its
    // registrations are removed at once.
    const remaining = this.handlers.get(eventName)?.filter((registered) => registered !== handler);
    if (remaining) this.handlers.set(eventName, remaining);
  }

  /**
   * Calls the handlers synchronously, in the order they subscribed. If one throws, the later ones
   * aren't called and the error reaches the sender. Handlers added meanwhile wait for the next
   * `send`.
   */
  send(eventName: string, payload?: unknown): void {
    for (const handler of this.handlers.get(eventName) ?? []) handler(payload);
  }
}

export const broadcaster = new Broadcaster('GlobalBroadcaster');
