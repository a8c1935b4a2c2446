/** The gateway can't be reached, answers with a status of failure, or breaks off in the middle. */
export class GatewayError extends Error {
  constructor(
    message: string,
    readonly status?: number,
    /** It took the request and never answered. */
    readonly isSilence = false,
  ) {
    super(message);
  }

  get isSessionOver(): boolean {
    return this.status === 401 || this.status === 403;
  }
}
