export const PERMISSIONS_GRANTED = 'granted';
/** Not allowed yet: the system can still ask. */
export const PERMISSIONS_DENIED = 'denied';
/** Refused: only the system's settings can change it. */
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
  /** Whatever the sender has put there. */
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
  /** No push message arrives until a token is asked for again. */
  giveUpToken(): Promise<void>;
  onToken: Subscribe<string>;
  /** Push messages that the system leaves to the running app to show. A browser gets them from the sandbox. */
  onMessage(listener: (message: PushMessage) => void, sandbox?: string): () => void;
  onPress: Subscribe<PushMessage>;
  /** The notification whose press has started the app. It is answered once. */
  takeLaunchPress(): PushMessage | undefined;
  /** Takes the place of a notification with the same id. */
  show(id: string | undefined, message: PushMessage): Promise<void>;
  listShown(): Promise<ShownNotification[]>;
}
