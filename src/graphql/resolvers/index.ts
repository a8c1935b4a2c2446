import type { EventContextValue } from '@/database/eventDatabase';
import type { ResolverMap } from '../resolverContext';
import { appConfigResolvers } from './appConfig';
import { attendeeResolvers } from './attendee';
import { eventResolvers } from './event';
import { eventLocaleResolvers } from './eventLocale';
import { eventMobileSettingsResolvers } from './eventMobileSettings';
import { eventRecordResolvers } from './eventRecord';
import { eventReplicationConfigResolvers } from './eventReplicationConfig';
import { eventReplicationSummaryResolvers } from './eventReplicationSummary';
import { eventSearchResultResolvers } from './eventSearchResult';
import { exhibitorConsentResolvers } from './exhibitorConsent';
import { injectContextIntoResolvers } from './injectContext';
import { loginResolvers } from './login';
import { myEventsResolvers } from './myEvents';
import { openedEventsResolvers } from './openedEvents';
import { randomAttendeeImagesResolvers } from './randomAttendeeImages';
import { selectedLocaleResolvers } from './selectedLocale';
import { sessionResolvers } from './session';
import { sessionCheckInResolvers } from './sessionCheckIn';
import { syncSessionResolvers } from './syncSessions';
import { termsAndConsentResolvers } from './termsAndConsent';
import { themeResolvers } from './theme';
import { translationResolvers } from './translations';
import { userResolvers } from './userMutations';
import { userProfileResolvers } from './userProfile';
import { webPageResolvers } from './webPages';

/**
 * Each module answers the root fields and the fields of its own entity: a new one needs its line here.
 * `asEventField` lets a root field share the resolver of the field of the same name in `Event`.
 */
const modules: ResolverMap[] = [
  eventResolvers,
  appConfigResolvers,
  eventMobileSettingsResolvers,
  themeResolvers,
  eventLocaleResolvers,
  selectedLocaleResolvers,
  translationResolvers,
  sessionResolvers,
  sessionCheckInResolvers,
  userResolvers,
  userProfileResolvers,
  attendeeResolvers,
  randomAttendeeImagesResolvers,
  exhibitorConsentResolvers,
  loginResolvers,
  termsAndConsentResolvers,
  eventRecordResolvers,
  myEventsResolvers,
  eventReplicationConfigResolvers,
  eventReplicationSummaryResolvers,
  openedEventsResolvers,
  syncSessionResolvers,
  eventSearchResultResolvers,
  webPageResolvers,
];

/** The resolvers of one client, bound to its event. The app-wide client has none. */
export function getResolversWithContext(context?: EventContextValue): ResolverMap {
  const tables: ResolverMap = {};
  for (const [typename, table] of modules.flatMap((module) => Object.entries(module))) {
    tables[typename] = { ...tables[typename], ...injectContextIntoResolvers(table, context) };
  }
  return tables;
}
