import type { StoredDocument } from '@/platform/documents/types';
import { getCacheMonitor } from '../../cacheMonitors';
import { getModel, type Model, syncGatewayFields } from '../../models';
import { EVENT_FRAGMENT, EVENT_QUERY } from '../../operations/events';
import type { ResolverContext, ResolverModule } from '../../resolverContext';
import { createResolverDefinition } from '../../resolverDefinition';

const getDefaults = () => ({
  title: null,
  description: null,
  startDate: null,
  endDate: null,
  zoneId: null,
  timezone: null,
  cultureCode: null,
  languageId: null,
  location: null,
  latitude: 0,
  longitude: 0,
  address1: null,
  address2: null,
  address3: null,
  city: null,
  stateCode: null,
  postalCode: null,
  countryCode: null,
  privacyPolicyLink: null,
  privacyPolicyLinkText: null,
  zoziraPrivacyPolicyLinkText: null,
  showPrivacyPolicy: false,
  showZoziraPrivacyPolicy: false,
  areAllSessionsIncluded: false,
  plexaSSOEvent: false,
});

/** The root of what screens ask about an open event. */
export const eventResolverDefinition = createResolverDefinition<
  StoredDocument,
  Model,
  object,
  { eventId: string; locale?: string }
>({
  gqlType: 'Event',
  cbType: 'Event',
  fragment: EVENT_FRAGMENT,
  query: EVENT_QUERY,
  queryDataLocators: ['event'],
  subscriptionType: 'query',
  optimizeWithCache: true,
  getEventIdAndIdFromResolverArgs: (_parent, { eventId, locale }) => ({ eventId, id: eventId, locale }),
  loadFromRemote: (eventId, _id, { eventDatabase }) => eventDatabase.getDocument('Event', eventId),
  getDataFromRemoteResponse: (event) => getModel(event, getDefaults(), 'Event', syncGatewayFields),
});

export const eventCacheMonitor = getCacheMonitor(eventResolverDefinition);

const accountsResolver = (_event: object, _args: object, { eventDatabase }: ResolverContext) =>
  eventDatabase.getDocuments('Account');

export const eventResolvers: ResolverModule = {
  Query: { event: eventResolverDefinition.resolver },
  Event: { accounts: accountsResolver },
  settingsMonitors: [eventCacheMonitor],
};
