import { randomUUID } from 'node:crypto';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Chat } from '../../chat/chat';
import type { Fault } from '../../faults';

/** The error code that makes clients request a new token. */
export const TOKEN_EXPIRED = 40;
const RATE_LIMIT = 9;

export function createChatSocket(chat: Chat): WebSocketServer {
  return new WebSocketServer({ noServer: true }).on(
    'connection',
    (socket: WebSocket, { url = '' }, fault: Fault) => {
      const send = (event: object) => socket.send(JSON.stringify(event));
      const refuse = (code: number, StatusCode: number, message: string) => {
        send({ error: { code, StatusCode, message } });
        socket.close(1000);
      };
      if (fault.isCrowded) {
        refuse(RATE_LIMIT, 429, 'There are too many connections.');
        return;
      }
      const user = chat.tokens.find(new URL(url, 'http://localhost').searchParams.get('authorization'));
      if (!user) {
        refuse(TOKEN_EXPIRED, 401, 'The token has expired.');
        return;
      }

      const check = { type: 'health.check', connection_id: randomUUID() };
      chat.connections.set(check.connection_id, { user, watched: new Set(), send });
      socket.on('close', () => chat.connections.delete(check.connection_id));
      socket.on('message', () => send(check));
      send({
        ...check,
        me: { ...user, total_unread_count: chat.totalUnread(user.id), mutes: [], channel_mutes: [] },
      });
    },
  );
}
