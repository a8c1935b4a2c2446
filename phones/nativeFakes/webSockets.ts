import Socket from 'ws';
import { emitDeviceEvent } from './app';
import { phoneOptions } from './phoneOptions';

const sockets = new Map<number, Socket>();
let hasEnded = false;

/** The `Cookie` headers that were sent. */
export const sentCookies: string[] = [];

/**
 * Adds a cookie that the phone has stored for the host. iOS joins the cookies with a comma, Android with a semicolon.
 */
function addKeptCookie({ Cookie, ...headers }: Record<string, string>) {
  const joined = ['kept=1', Cookie].filter(Boolean).join(phoneOptions.system === 'ios' ? ',' : '; ');
  sentCookies.push(joined);
  return { ...headers, Cookie: joined };
}

export const webSockets = {
  connect(
    url: string,
    protocols: string[] | null,
    options: { headers?: Record<string, string> },
    id: number,
  ) {
    const tell = (event: string, details: object) => {
      if (!hasEnded) emitDeviceEvent(event, { id, ...details });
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
};

export function closeAllSockets(): void {
  hasEnded = true;
  for (const socket of sockets.values()) socket.terminate();
}
