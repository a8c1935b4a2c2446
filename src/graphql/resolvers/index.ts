import type { EventContextValue } from '@/database/eventDatabase';
import type { ResolverMap } from '../resolverContext';
import { eventRecordResolvers } from './directory/eventRecord';
import { eventSearchResultResolvers } from './directory/eventSearchResult';
import { myEventsResolvers } from './directory/myEvents';
import { openedEventsResolvers } from './directory/openedEvents';
import { appConfigResolvers } from './event/appConfig';
import { eventResolvers } from './event/event';
import { eventMobileSettingsResolvers } from './event/eventMobileSettings';
import { themeResolvers } from './event/theme';
import { webPageResolvers } from './event/webPages';
import { injectContextIntoResolvers } from './injectContext';
import { eventLocaleResolvers } from './locales/eventLocale';
import { selectedLocaleResolvers } from './locales/selectedLocale';
import { translationResolvers } from './locales/translations';
import { exhibitorConsentResolvers } from './login/exhibitorConsent';
import { loginResolvers } from './login/login';
import { termsAndConsentResolvers } from './login/termsAndConsent';
import { attendeeResolvers } from './people/attendee';
import { randomAttendeeImagesResolvers } from './people/randomAttendeeImages';
import { userResolvers } from './people/userMutations';
import { userProfileResolvers } from './people/userProfile';
import { sessionResolvers } from './sessions/session';
import { sessionCheckInResolvers } from './sessions/sessionCheckIn';
import { eventReplicationConfigResolvers } from './sync/eventReplicationConfig';
import { eventReplicationSummaryResolvers } from './sync/eventReplicationSummary';
import { syncSessionResolvers } from './sync/syncSessions';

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
