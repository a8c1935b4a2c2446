import { type WebSocket, WebSocketServer } from 'ws';
import type { DemoAnnouncement, DemoEvent } from '../../events/types';

/**
 * Returns a push message in the format of the push services: a title, a body, and a payload that consists of strings.
 */
export function toPushMessage(event: DemoEvent, channelName: string, announcement: DemoAnnouncement) {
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

/** Delivers push messages to browsers. Each browser first sends its device token, and then confirms every message. */
export class PushGateway {
  readonly server = new WebSocketServer({ noServer: true });
  private readonly sockets = new Map<string, WebSocket>();
  /**
   * Messages by device token, until they are confirmed. A connection can look open for a while after its page was
   * closed.
   */
  private readonly unconfirmed = new Map<string, string[]>();

  constructor() {
    this.server.on('connection', (socket) =>
      socket.once('message', (text) => {
        const token = String(text);
        this.sockets.set(token, socket);
        socket.on('message', () => this.unconfirmed.get(token)?.shift());
        for (const message of this.unconfirmed.get(token) ?? []) socket.send(message);
      }),
    );
  }

  deliver(token: string, message: object): void {
    const text = JSON.stringify(message);
    this.unconfirmed.set(token, [...(this.unconfirmed.get(token) ?? []), text]);
    this.sockets.get(token)?.send(text);
  }
}
