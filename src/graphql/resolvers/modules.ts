// One line a module, in the order of the paths. It brings the module's cache monitors along.

export { eventRecordResolvers } from './directory/eventRecord';
export { eventSearchResultResolvers } from './directory/eventSearchResult';
export { myEventsResolvers } from './directory/myEvents';
export { openedEventsResolvers } from './directory/openedEvents';
export { appConfigResolvers } from './event/appConfig';
export { eventResolvers } from './event/event';
export { eventMobileSettingsResolvers } from './event/eventMobileSettings';
export { themeResolvers } from './event/theme';
export { webPageResolvers } from './event/webPages';
export { eventLocaleResolvers } from './locales/eventLocale';
export { selectedLocaleResolvers } from './locales/selectedLocale';
export { translationResolvers } from './locales/translations';
export { exhibitorConsentResolvers } from './login/exhibitorConsent';
export { loginResolvers } from './login/login';
export { termsAndConsentResolvers } from './login/termsAndConsent';
export { attendeeResolvers } from './people/attendee';
export { randomAttendeeImagesResolvers } from './people/randomAttendeeImages';
export { userResolvers } from './people/userMutations';
export { userProfileResolvers } from './people/userProfile';
export { sessionResolvers } from './sessions/session';
export { sessionCheckInResolvers } from './sessions/sessionCheckIn';
export { eventReplicationConfigResolvers } from './sync/eventReplicationConfig';
export { eventReplicationSummaryResolvers } from './sync/eventReplicationSummary';
export { syncSessionResolvers } from './sync/syncSessions';
