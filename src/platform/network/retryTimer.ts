import { withJitter } from './withJitter';

const INITIAL_RETRY_DELAY_MS = 1_000;
export const MAX_RETRY_DELAY_MS = 60_000;

/** Repeats an attempt that keeps failing, with a delay that doubles each time. */
export class RetryTimer {
  private delay: number;
  private lastAttempt = 0;
  private timer?: ReturnType<typeof setTimeout>;

  constructor(
    private readonly attempt: () => void,
    private readonly initialDelay = INITIAL_RETRY_DELAY_MS,
    private readonly maxDelay = MAX_RETRY_DELAY_MS,
  ) {
    this.delay = initialDelay;
  }

  get isWaiting(): boolean {
    return this.timer !== undefined;
  }

  tryLater(): void {
    if (this.isWaiting) return;
    // After so much time without a failure, this one has another cause, so the delays start over.
    if (Date.now() - this.lastAttempt > this.maxDelay) this.delay = this.initialDelay;
    this.timer = setTimeout(() => this.tryNow(), withJitter(this.delay));
    this.delay = Math.min(this.delay * 2, this.maxDelay);
  }

  tryNow(): void {
    this.stop();
    this.lastAttempt = Date.now();
    this.attempt();
  }

  /** Tries again at once, and starts the delays over, for when the cause of the failures may be gone. */
  startOver(): void {
    this.reset();
    this.tryNow();
  }

  /** Starts the delays over. For use after a success, because the next failure has another cause. */
  reset(): void {
    this.delay = this.initialDelay;
  }

  stop(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}
