import { operatingSystem } from '../../device/operatingSystem';
import { sessionHeader } from './sessionHeader';

export { fetchWithSession } from './sessionHeader';

/** Type of React Native's `WebSocket`, which accepts headers, unlike that of browsers. */
type SocketWithHeaders = new (
  url: string,
  protocols: undefined,
  options: { headers: Record<string, string> },
) => WebSocket;

export function openSocketWithSession(session: string, url: string): WebSocket {
  const { Cookie } = sessionHeader(session);
  // On iOS, React Native 0.86 appends this header to the cookies that the phone has stored for the host, separated by a
  // comma. Without the semicolon, our cookie would become part of the last stored one's value.
  const headers = { Cookie: operatingSystem === 'ios' ? `;${Cookie}` : Cookie };
  return new (WebSocket as unknown as SocketWithHeaders)(url, undefined, { headers });
}
