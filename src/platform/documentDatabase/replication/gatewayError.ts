/** The gateway can't be reached, answers with a status of failure, or breaks off in the middle. */
export class GatewayError extends Error {
  /** It broke off a pass that had stored something. */
  hasAdvanced = false;

  constructor(
    message: string,
    readonly status?: number,
    /** It took the request and never answered. */
    readonly isTimeout = false,
  ) {
    super(message);
  }

  get isSessionOver(): boolean {
    return this.status === 401 || this.status === 403;
  }
}

/** The gateway answers, but can read no documents. */
export class UnreadableDocumentsError extends GatewayError {}
