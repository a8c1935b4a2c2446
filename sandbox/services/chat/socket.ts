import { randomUUID } from 'node:crypto';
import { WebSocketServer } from 'ws';
import type { Chat } from '../../chat/chat';

/** Makes clients ask for a new token. */
export const TOKEN_EXPIRED = 40;

export function createChatSocket(chat: Chat): WebSocketServer {
  return new WebSocketServer({ noServer: true }).on('connection', (socket, { url = '' }) => {
    const send = (event: object) => socket.send(JSON.stringify(event));
    const user = chat.tokens.find(new URL(url, 'http://localhost').searchParams.get('authorization'));
    if (!user) {
      send({ error: { code: TOKEN_EXPIRED, StatusCode: 401, message: 'The token has expired.' } });
      socket.close();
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
  });
}
