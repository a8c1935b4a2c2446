/*
 * Shows notifications through the browser's `Notification` and receives push messages over a
 * WebSocket. The socket sends the token from `getToken` once it opens, then confirms each message
 * and hands it to the listener of `onMessage`. Notifications stay in `shown` from `show` until
 * they close, and a click passes their message to all `pressListeners`.
 */
import { randomUUID } from '../cryptography/randomUUID';
import { keyValueStorage } from '../storage/keyValueStorage';
import {
  type Notifications,
  PERMISSIONS_BLOCKED,
  PERMISSIONS_DENIED,
  PERMISSIONS_GRANTED,
  PERMISSIONS_UNAVAILABLE,
  type PushMessage,
  type ShownNotification,
} from './types';

const TOKEN_KEY = 'PUSH_TOKEN';
const RECONNECT_DELAY_MS = 2000;

/**
 * "default" means that the user hasn't chosen yet, so the browser can still ask.
 */
const STATUSES = {
  granted: PERMISSIONS_GRANTED,
  default: PERMISSIONS_DENIED,
  denied: PERMISSIONS_BLOCKED,
} as const;

const pressListeners = new Set<(message: PushMessage) => void>();
const shown = new Set<ShownNotification>();

let token: Promise<string> | undefined;
let socket: WebSocket | undefined;

async function readToken(): Promise<string> {
  const known = (await keyValueStorage.getItem(TOKEN_KEY)) ?? randomUUID();
  await keyValueStorage.setItem(TOKEN_KEY, known);
  return known;
}

/**
 * Notifications in browsers, where the app runs with the sandbox, a local copy of all services. The sandbox delivers
 * push messages through a socket while the page is open.
 */
export const notifications: Notifications = {
  checkPermission: async () =>
    'Notification' in globalThis ? STATUSES[Notification.permission] : PERMISSIONS_UNAVAILABLE,
  requestPermission: async () => STATUSES[await Notification.requestPermission()],
  openSettings: () => Promise.reject(new Error('A page can’t open the browser’s settings.')),
  createDefaultChannel: async () => undefined,

  getToken() {
    // Keeps the promise, not its result, so that simultaneous first calls share one token instead
    // of each creating their own.
    token ??= readToken();
    return token;
  },
  async giveUpToken() {
    await keyValueStorage.removeItem(TOKEN_KEY);
    // Otherwise `getToken` would go on returning the removed token.
    token = undefined;
    socket?.close();
  },
  onToken: () => () => undefined,

  onMessage(listener, sandbox) {
    if (!sandbox) return () => undefined;
    let timer: ReturnType<typeof setTimeout>;
    const connect = () => {
      // Only the leading "http" is replaced, so `https:` becomes `wss:` and `http:` becomes `ws:`.
      socket = new WebSocket(`${sandbox.replace(/^http/, 'ws')}/push`);
      socket.onopen = async () => socket?.send(await notifications.getToken());
      socket.onmessage = ({ data }) => {
        socket?.send('received');
        listener(JSON.parse(data));
      };
      socket.onclose = () => {
        timer = setTimeout(connect, RECONNECT_DELAY_MS);
      };
    };
    connect();
    return () => {
      clearTimeout(timer);
      // Without this, closing the socket would schedule another connection.
      if (socket) socket.onclose = null;
      socket?.close();
    };
  },

  onPress(listener) {
    pressListeners.add(listener);
    return () => pressListeners.delete(listener);
  },
  takeLaunchPress: () => undefined,

  async show(tag, message) {
    const notification = new Notification(message.title ?? '', { body: message.body ?? '', tag });
    const entry = { ...message, tag, dismiss: async () => notification.close() };
    shown.add(entry);
    // Also runs after `dismiss` and after a click, since both close the notification.
    notification.onclose = () => shown.delete(entry);
    notification.onclick = () => {
      window.focus();
      notification.close();
      for (const listener of pressListeners) listener(message);
    };
  },

  listShown: async () => [...shown],
};
