import type { Duplex } from 'node:stream';

/** How a service misbehaves until it is restored. */
export interface Fault {
  /** Milliseconds before anything else happens. */
  delay?: number;
  /** Answers everything with this HTTP status. */
  status?: number;
  /** Answers everything with this text, whatever was asked: a hotel's log-in page, or half a JSON record. */
  body?: string;
  /** Hangs up without an answer, also on open connections, as when the network is gone. */
  cut?: boolean;
  /** Loses the connections that are open without a word, as when a phone changes networks. New ones work. */
  isSilent?: boolean;
  /** Does what it is asked for, and hangs up instead of saying so. */
  dropsResponses?: boolean;
  /** The chat takes no more connections for now, and tells each new one so. */
  isCrowded?: boolean;
  /** The gateway's feed fails after so many rows, and is closed as if that were all. */
  feedEndsAfter?: number;
  /** The gateway can't read the documents for its feed, and sends the rows without them. */
  withoutBodies?: boolean;
  /**
   * The ids of documents that the gateway can't read, neither for its feed nor by themselves. Revisions that it has
   * sent before it still sends, from its memory.
   */
  unreadable?: string[];
  /** Heals by itself after so many requests. */
  times?: number;
}

/** Stands for every service at once. */
export const ALL_SERVICES = 'all';

export class Faults {
  private readonly byService = new Map<string, Fault>();
  private readonly connections = new Map<Duplex, string>();

  set(service: string, fault: Fault): void {
    this.byService.set(service, { ...fault });
    const open = [...this.connections].filter(([, owner]) => service === owner || service === ALL_SERVICES);
    for (const [connection] of open) {
      if (fault.cut) connection.destroy();
      if (fault.isSilent) {
        connection.pause();
        connection.cork();
      }
    }
  }

  /** What the next request to the service meets. */
  take(service: string): Fault {
    const name = this.byService.has(service) ? service : ALL_SERVICES;
    const fault = this.byService.get(name);
    if (fault?.times !== undefined) {
      fault.times -= 1;
      if (fault.times <= 0) this.byService.delete(name);
    }
    return { ...fault };
  }

  /** Lets a cut reach a connection while it serves the service: until the returned function is called. */
  watch(service: string, connection: Duplex): () => void {
    this.connections.set(connection, service);
    return () => this.connections.delete(connection);
  }

  restoreAll(): void {
    this.byService.clear();
  }

  list(): Record<string, Fault> {
    return Object.fromEntries(this.byService);
  }
}
