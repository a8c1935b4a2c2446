/** Thrown if the gateway can't be reached, or if its response has an error status, is incomplete or is invalid. */
export class GatewayError extends Error {
  /** Whether the interrupted replication had already stored something. */
  hasAdvanced = false;

  constructor(
    message: string,
    readonly status?: number,
    /** Whether the request timed out before the gateway responded. */
    readonly isTimeout = false,
  ) {
    super(message);
  }

  get isSessionOver(): boolean {
    return this.status === 401 || this.status === 403;
  }
}

/** Thrown if the gateway responds, but seems unable to read its documents. */
export class UnreadableDocumentsError extends GatewayError {}
