import { sessionHeader } from './sessionHeader';

export { fetchWithSession } from './sessionHeader';

/** React Native's sockets take headers, which the types of browsers leave out. */
type SocketWithHeaders = new (
  url: string,
  protocols: undefined,
  options: { headers: Record<string, string> },
) => WebSocket;

export const openSocketWithSession = (session: string, url: string): WebSocket =>
  new (WebSocket as unknown as SocketWithHeaders)(url, undefined, { headers: sessionHeader(session) });
