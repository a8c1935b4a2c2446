import { openMixpanel } from '@/platform/reporting/mixpanel';
import { buildAttendeeActivityFact } from './attendeeActivities';
import type { FactDefinition } from './factDefinitions';
import type { FactStore } from './factReporter/factStore';
import { factReporter, type Reporter } from './factReporter/reportFacts';
import { type Attributes, type BaseProperties, buildAnalyticsFact } from './facts';

/** Builds a record of the fact in the format of the destination, sends it, and returns it. */
export interface DestinationClient {
  track(
    verifiedFact: Attributes,
    baseProperties: Partial<BaseProperties>,
    definition: FactDefinition,
    timestamp: number,
  ): Attributes;
}

const createEndpointDestination = (
  buildRecord: DestinationClient['track'],
  analyticsReporter: Reporter,
  store: FactStore,
): DestinationClient => ({
  track: (...fact) => {
    const record = buildRecord(...fact);
    factReporter(record, store, { analyticsReporter });
    return record;
  },
});

export const createAnalyticsDestination = (reporter: Reporter, store: FactStore): DestinationClient =>
  createEndpointDestination(buildAnalyticsFact, reporter, store);

export const createAttendeeActivitiesDestination = (
  reporter: Reporter,
  store: FactStore,
): DestinationClient => createEndpointDestination(buildAttendeeActivityFact, reporter, store);

/**
 * Creates the destination for Mixpanel, which sends nothing without a project token. Its records carry the time of
 * sending, not the fact's timestamp.
 */
export async function createMixpanelDestination(token?: string): Promise<DestinationClient> {
  const mixpanel = token ? await openMixpanel(token) : undefined;
  return {
    track: (verifiedFact, baseProperties, definition) => {
      const record = buildAnalyticsFact(verifiedFact, baseProperties, definition, Date.now());
      mixpanel?.track(definition.id, record);
      return record;
    },
  };
}
