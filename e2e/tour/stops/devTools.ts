/*
 * Visits the screens for developers and testers, among them the database browser, the
 * configuration and the onboarding previews. Most paths start with a slash and so lie outside of
 * the forum, which moves them to the end of the tour. The first two have none and open within the
 * forum.
 */
import { FERNLIGHT_ID } from '../../../sandbox/events/fernlight/forum';
import type { Stops } from '../stop';

/**
 * The event's ID is part of the database's name. The path has no leading slash, because the stops
 * put different prefixes before it.
 */
const database = `databases/tarnelEventDB-production-${FERNLIGHT_ID}`;

/**
 * The texts "1/4" to "4/4" tell the onboarding steps apart, from the photo to the visibility.
 */
export const stops: Stops = {
  checks: { at: 'integrationTests/local', shows: 'Speaker Resolver' },
  'query in an event': { at: 'integrationTests/query', shows: 'Edit Variables' },
  home: { at: '/devtools/home', shows: 'Enable Group Messaging' },
  databases: { at: '/devtools/databases', shows: 'Sync Status' },
  'document types': { at: `/devtools/devtools/${database}/couchbase-docs`, shows: 'EventAppConfig' },
  documents: { at: `/devtools/${database}/docType/Speaker/query`, shows: /\d+ keys/ },
  replication: { at: `/devtools/${database}/replication`, shows: /replicatorId/ },
  configuration: { at: '/devtools/configs', shows: 'Select Environment' },
  token: {
    at: `/devtools/token/${FERNLIGHT_ID}/production`,
    shows: { visitor: 'No tokens.', attendee: 'Save and Close' },
  },
  'tools for testers': { at: '/devtools/qeTools', shows: 'Log Level' },
  query: { at: '/devtools/gqlQuery', shows: /insertEventId/ },
  colors: { at: '/devtools/themeColorsOverrideScreen', shows: 'Theme Selector' },
  blocks: { at: '/devtools/blockThemeProviderDemo', shows: 'Save and render' },
  onboarding: { at: '/devtools/onboardingDev', shows: 'Add a photo Screen' },
  welcome: { at: '/devtools/onboardingRoot', shows: 'Onboarding Welcome' },
  photo: { at: '/devtools/onboardingAddPhoto', shows: '1/4' },
  details: { at: '/devtools/onboardingMainDetails', shows: '2/4' },
  headline: { at: '/devtools/onboardingHeadline', shows: '3/4' },
  visibility: { at: '/devtools/profile', shows: '4/4' },
  headers: { at: '/devtools/animated-header', shows: 'Name: title' },
};
