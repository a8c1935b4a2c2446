import type { ResultOf } from '@/services/gql';
import { getFieldEvictionMonitor } from '../../cache/cacheMonitors';
import { EVENT_FEATURES_FRAGMENT, EVENT_FEATURES_FRAGMENT_QUERY } from '../../operations/eventSettings';
import { getModel } from '../../resolverFramework/models';
import type { ResolverModule } from '../../resolverFramework/resolverContext';
import { createResolverDefinition } from '../../resolverFramework/resolverDefinition';

declare module '@/services/gql' {
  interface LocalScalars {
    MobileAppFeatures: { sessionQa?: boolean; livePolling?: boolean };
    OnsiteFeatures: { leadRetrieval?: boolean };
    PlanningFeatures: { speakers?: boolean };
  }
}

type FeaturesDocument = Partial<ResultOf<typeof EVENT_FEATURES_FRAGMENT>>;

/** The features that the organiser's plan includes, by product area. */
const eventFeaturesResolverDefinition = createResolverDefinition({
  gqlType: 'EventFeatures',
  cbType: 'EventFeatures',
  fragment: EVENT_FEATURES_FRAGMENT,
  query: EVENT_FEATURES_FRAGMENT_QUERY,
  queryDataLocators: ['event', 'eventFeatures'],
  subscriptionType: 'documentChanges',
  getEventIdAndIdFromResolverArgs: ({ id }) => ({ eventId: id, id }),
  loadFromRemote: (_eventId, _id, { eventDatabase }) =>
    eventDatabase.getDocument<FeaturesDocument>('EventFeatures'),
  getDataFromRemoteResponse: ({ mobileApp, onsite, planning }, { eventDatabase }) =>
    getModel(
      { id: eventDatabase.eventId, mobileApp, onsite, planning },
      { mobileApp: null, onsite: null, planning: null },
      'EventFeatures',
    ),
});

export const eventFeaturesResolvers: ResolverModule = {
  Event: { eventFeatures: eventFeaturesResolverDefinition.resolver },
  monitors: [getFieldEvictionMonitor({ Event: ['eventFeatures'] }, 'EventFeatures')],
};
