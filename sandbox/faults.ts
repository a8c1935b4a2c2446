import type { Duplex } from 'node:stream';

/** How a service fails until the fault is removed. */
export interface Fault {
  /** Delays each request by this number of milliseconds, before any other fault applies. */
  delay?: number;
  /** Responds to every request with this HTTP status. */
  status?: number;
  /** Responds to every request with this text, such as a hotel's login page or truncated JSON. */
  body?: string;
  /** Closes all connections without a response, open ones included, as if there were no network. */
  cut?: boolean;
  /**
   * Stops the traffic on open connections without closing them, as when a phone changes networks. New connections
   * work.
   */
  isSilent?: boolean;
  /** Processes requests, but closes the connection instead of responding. */
  dropsResponses?: boolean;
  /** Rejects new chat connections, with the error that there are too many. */
  isCrowded?: boolean;
  /** Ends the gateway's feed after this number of rows, as if there were no more. */
  feedEndsAfter?: number;
  /** Omits the documents from the rows of the gateway's feed, as if the gateway couldn't read them. */
  withoutBodies?: boolean;
  /**
   * The ids of documents that the gateway can't read, neither for its feed nor for single requests. The gateway still
   * sends revisions that phones have requested before, from its cache.
   */
  unreadable?: string[];
  /** Removes the fault after this number of requests. */
  times?: number;
}

/** Stands in for a service's name to set a fault for all services. */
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

  /** Returns the fault that applies to the next request to the service, and counts that request. */
  take(service: string): Fault {
    const name = this.byService.has(service) ? service : ALL_SERVICES;
    const fault = this.byService.get(name);
    if (fault?.times !== undefined) {
      fault.times -= 1;
      if (fault.times <= 0) this.byService.delete(name);
    }
    return { ...fault };
  }

  /** Lets `cut` and `isSilent` affect an open connection to the service, until the returned function is called. */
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
