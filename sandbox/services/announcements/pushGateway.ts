import { type WebSocket, WebSocketServer } from 'ws';
import type { Announcement, DemoEvent } from '../../events/types';

/** As the push services have it: two texts to show, and a payload of texts. */
export function toPushMessage(event: DemoEvent, channelName: string, announcement: Announcement) {
  const { id, title, body, linkedContent } = announcement;
  const data = {
    id,
    tag: id,
    entityId: event.id,
    environment: event.environment,
    channelName,
    isPush: 'true',
    title,
    message: body,
    linkedContent: linkedContent && JSON.stringify(linkedContent),
    sentAt: new Date().toISOString(),
  };
  return { title, body, data };
}

/** Delivers push messages to browsers. Each says its token first, and gets what has waited for it. */
export class PushGateway {
  readonly server = new WebSocketServer({ noServer: true });
  private readonly sockets = new Map<string, WebSocket>();
  private readonly waiting = new Map<string, object[]>();

  constructor() {
    this.server.on('connection', (socket) =>
      socket.once('message', (text) => {
        const token = String(text);
        const missed = this.waiting.get(token) ?? [];
        this.waiting.delete(token);
        this.sockets.set(token, socket);
        for (const message of missed) this.deliver(token, message);
      }),
    );
  }

  deliver(token: string, message: object): void {
    const socket = this.sockets.get(token);
    if (socket && socket.readyState === socket.OPEN) socket.send(JSON.stringify(message));
    else this.waiting.set(token, [...(this.waiting.get(token) ?? []), message]);
  }
}
