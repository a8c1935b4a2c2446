import { WebSocket as NodeSocket } from 'ws';
import { sessionHeader } from './sessionHeader';

export { fetchWithSession } from './sessionHeader';

export const openSocketWithSession = (session: string, url: string): WebSocket =>
  new NodeSocket(url, { headers: sessionHeader(session) }) as unknown as WebSocket;
