import { Logger } from '@/services/logging/logger';
import { shouldThrottle } from '@/services/reporting/analyticsUtils';
import { Analytics } from './analytics';
import type { Fact } from './facts';

const logger = new Logger('Analytics');

/**
 * Sends a fact about the use of the app in the background. Failures are only logged. A fact that immediately repeats
 * the previous one is dropped. Without a timestamp in milliseconds, the fact gets the time of sending.
 */
export function track(fact: Fact | null | undefined, eventId?: string, timestamp?: number): void {
  if (!fact?.id) return;
  const analytics = Analytics.getInstance();
  const report = async () => shouldThrottle(fact) || analytics.track(fact, eventId, timestamp);
  report().catch((error) => {
    logger.error('Attempt to track fact failed', error, fact, analytics.baseProperties);
  });
}
