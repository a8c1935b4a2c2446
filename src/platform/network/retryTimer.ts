import { withJitter } from './withJitter';

const INITIAL_RETRY_DELAY_MS = 1_000;
export const MAX_RETRY_DELAY_MS = 60_000;

/** Spaces out attempts that keep failing: each pause is twice the one before. */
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
    // What went well for so long fails for another reason now.
    if (Date.now() - this.lastAttempt > this.maxDelay) this.delay = this.initialDelay;
    this.timer = setTimeout(() => this.tryNow(), withJitter(this.delay));
    this.delay = Math.min(this.delay * 2, this.maxDelay);
  }

  tryNow(): void {
    this.stop();
    this.lastAttempt = Date.now();
    this.attempt();
  }

  /** For when the cause of the failures may have gone. */
  startOver(): void {
    this.reset();
    this.tryNow();
  }

  /** The next failure has another cause. */
  reset(): void {
    this.delay = this.initialDelay;
  }

  stop(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }
}
