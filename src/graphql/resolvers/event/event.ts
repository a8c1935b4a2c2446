import { getCacheMonitor } from '../../cacheMonitors';
import { getModel, syncGatewayFields } from '../../models';
import { EVENT_FRAGMENT, EVENT_QUERY } from '../../operations/events';
import type { ResolverContext, ResolverModule } from '../../resolverContext';
import { createResolverDefinition } from '../../resolverDefinition';

interface Account {
  id: string;
  mappingId?: string | null;
  hideMobileAppZoziraFooter?: boolean | null;
}

declare module '@/services/gql' {
  interface WholeRecords {
    Account: Account;
  }
}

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
  plexaSSOEvent: false,
});

/** The root of what screens ask about an open event. */
export const eventResolverDefinition = createResolverDefinition({
  gqlType: 'Event',
  cbType: 'Event',
  fragment: EVENT_FRAGMENT,
  query: EVENT_QUERY,
  queryDataLocators: ['event'],
  subscriptionType: 'query',
  optimizeWithCache: true,
  getEventIdAndIdFromResolverArgs: (
    _parent: object,
    { eventId, locale }: { eventId: string; locale?: string },
  ) => ({ eventId, id: eventId, locale }),
  loadFromRemote: (eventId, _id, { eventDatabase }) =>
    eventDatabase.getDocument<{ id: string }>('Event', eventId),
  getDataFromRemoteResponse: (event, { eventDatabase }) =>
    // Every other resolver finds its event by this id.
    getModel({ ...event, id: eventDatabase.eventId }, getDefaults(), 'Event', syncGatewayFields),
});

export const eventCacheMonitor = getCacheMonitor(eventResolverDefinition);

const accountsResolver = (_event: object, _args: object, { eventDatabase }: ResolverContext) =>
  eventDatabase.getDocuments<Account>('Account');

export const eventResolvers: ResolverModule = {
  Query: { event: eventResolverDefinition.resolver },
  Event: { accounts: accountsResolver },
  settingsMonitors: [eventCacheMonitor],
};
