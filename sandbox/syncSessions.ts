import { randomBytes } from 'node:crypto';
import type { DemoEvent } from './events/types';

const COOKIE = 'SyncGatewaySession';
const LIFETIME_MS = 24 * 60 * 60 * 1000;

/** A session at the sync gateway: which channels its user may read, and until when. */
export interface SyncSession {
  id: string;
  event: DemoEvent;
  attendeeId?: string;
  channels: string[];
  expires: Date;
  /** Aborted when the session is ended before it expires. */
  ended: AbortSignal;
}

export class SyncSessions {
  static readonly cookieName = COOKIE;
  private readonly sessions = new Map<string, { session: SyncSession; end: () => void }>();

  open(event: DemoEvent, channels: string[], attendeeId?: string): SyncSession {
    const id = randomBytes(20).toString('hex');
    const controller = new AbortController();
    const expires = new Date(Date.now() + LIFETIME_MS);
    const session = { id, event, attendeeId, channels, expires, ended: controller.signal };
    this.sessions.set(id, { session, end: () => controller.abort() });
    return session;
  }

  /** Returns the session that the request's cookies name, if it is still valid. */
  find(cookies = ''): SyncSession | undefined {
    const id = new RegExp(`(?:^|; *)${COOKIE}=([0-9a-f]+)`).exec(cookies)?.[1] ?? '';
    const session = this.sessions.get(id)?.session;
    return session && session.expires.getTime() > Date.now() ? session : undefined;
  }

  /** Ends all sessions of an event, or only those of one attendee. Returns how many there were. */
  end(eventId: unknown, attendeeId?: unknown): number {
    const ending = [...this.sessions.values()].filter(
      ({ session }) => session.event.id === eventId && (!attendeeId || session.attendeeId === attendeeId),
    );
    for (const { session, end } of ending) {
      this.sessions.delete(session.id);
      end();
    }
    return ending.length;
  }
}
