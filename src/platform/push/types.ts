export const PERMISSIONS_GRANTED = 'granted';
/** Not allowed yet: the system can still ask. */
export const PERMISSIONS_DENIED = 'denied';
/** Refused: the user can only change this in the system's settings. */
export const PERMISSIONS_BLOCKED = 'blocked';
export const PERMISSIONS_UNAVAILABLE = 'unavailable';

export type PermissionStatus =
  | typeof PERMISSIONS_GRANTED
  | typeof PERMISSIONS_DENIED
  | typeof PERMISSIONS_BLOCKED
  | typeof PERMISSIONS_UNAVAILABLE;

export interface PushMessage {
  title?: string | null;
  body?: string | null;
  /** Any data that the sender has added. */
  data?: Record<string, unknown>;
}

export interface ShownNotification extends PushMessage {
  tag?: string | null;
  dismiss(): Promise<void>;
}

type Subscribe<Value> = (listener: (value: Value) => void) => () => void;

/** The system's notifications, and the service that delivers push messages to this device. */
export interface Notifications {
  checkPermission(): Promise<PermissionStatus>;
  requestPermission(): Promise<PermissionStatus>;
  openSettings(): Promise<void>;
  createDefaultChannel(): Promise<void>;
  getToken(): Promise<string>;
  /** Deletes the token. No push messages arrive until `getToken` is called again. */
  giveUpToken(): Promise<void>;
  onToken: Subscribe<string>;
  /**
   * Calls the listener with push messages that arrive while the app is running, which the app has to show itself. In
   * browsers, `sandbox` is the URL of the sandbox that sends them.
   */
  onMessage(listener: (message: PushMessage) => void, sandbox?: string): () => void;
  onPress: Subscribe<PushMessage>;
  /** Returns the notification whose press has started the app. Only the first call returns it. */
  takeLaunchPress(): PushMessage | undefined;
  /** Shows a notification, which replaces one with the same id. */
  show(id: string | undefined, message: PushMessage): Promise<void>;
  listShown(): Promise<ShownNotification[]>;
}
