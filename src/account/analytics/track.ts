import { Logger } from '@/services/logging/logger';
import { shouldThrottle } from '@/services/reporting/analyticsUtils';
import { Analytics } from './analytics';
import type { Fact } from './facts';

const logger = new Logger('Analytics');

/**
 * Reports how the app is used. Callers go on at once and never hear of failures; a burst of the same fact
 * counts once. The time is that of sending unless a timestamp in milliseconds says otherwise.
 */
export function track(fact: Fact | null | undefined, eventId?: string, timestamp?: number): void {
  if (!fact?.id) return;
  const analytics = Analytics.getInstance();
  const report = async () => shouldThrottle(fact) || analytics.track(fact, eventId, timestamp);
  report().catch((error) => {
    logger.error('Attempt to track fact failed', error, fact, analytics.baseProperties);
  });
}
