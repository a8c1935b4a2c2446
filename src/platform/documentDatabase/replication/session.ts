import { operatingSystem } from '../../device/operatingSystem';
import { sessionHeader } from './sessionHeader';

export { fetchWithSession } from './sessionHeader';

/** React Native's sockets take headers, which the types of browsers leave out. */
type SocketWithHeaders = new (
  url: string,
  protocols: undefined,
  options: { headers: Record<string, string> },
) => WebSocket;

export function openSocketWithSession(session: string, url: string): WebSocket {
  const { Cookie } = sessionHeader(session);
  // A socket of iOS joins the header to the cookies that the phone keeps for the host, by a comma. That alone would
  // make ours a part of the last one's value.
  const headers = { Cookie: operatingSystem === 'ios' ? `;${Cookie}` : Cookie };
  return new (WebSocket as unknown as SocketWithHeaders)(url, undefined, { headers });
}
