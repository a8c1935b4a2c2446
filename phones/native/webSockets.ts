import { DeviceEventEmitter } from 'react-native';
import Socket from 'ws';

const sockets = new Map<number, Socket>();
let hasEnded = false;

/** With a cookie that the phone keeps for the host: each system joins them in its own way. */
const addKeptCookie = ({ Cookie, ...headers }: Record<string, string>) => ({
  ...headers,
  Cookie: ['kept=1', Cookie].filter(Boolean).join(process.env.EXPO_OS === 'ios' ? ',' : '; '),
});

export const webSockets = {
  connect(
    url: string,
    protocols: string[] | null,
    options: { headers?: Record<string, string> },
    id: number,
  ) {
    const tell = (event: string, details: object) => {
      if (!hasEnded) DeviceEventEmitter.emit(event, { id, ...details });
    };
    const socket = new Socket(url, protocols ?? [], { headers: addKeptCookie(options.headers ?? {}) });
    sockets.set(id, socket);
    socket.on('open', () => tell('websocketOpen', { protocol: socket.protocol }));
    socket.on('message', (data) => tell('websocketMessage', { type: 'text', data: String(data) }));
    socket.on('close', (code, reason) => tell('websocketClosed', { code, reason: String(reason) }));
    socket.on('error', ({ message }) => tell('websocketFailed', { message }));
  },
  send: (text: string, id: number) => sockets.get(id)?.send(text),
  close: (code: number, reason: string, id: number) => sockets.get(id)?.close(code, reason),
  addListener: () => undefined,
  removeListeners: () => undefined,
};

/** A phone ends an app's sockets with the app. Node's would go on reporting to a test file that has ended. */
export function endSockets(): void {
  hasEnded = true;
  for (const socket of sockets.values()) socket.terminate();
}
