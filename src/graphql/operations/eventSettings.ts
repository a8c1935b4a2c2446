import { localGql } from '@/services/gql';

export const EVENT_FEATURES_FRAGMENT = localGql(`
  fragment EventFeaturesFields on EventFeatures {
    id __typename mobileApp onsite planning
  }
`);

export const EVENT_FEATURES_FRAGMENT_QUERY = localGql(
  `
  query getEventFeaturesSettings($eventId: ID!) {
    event(eventId: $eventId) @client {
      eventFeatures @client {
        ...EventFeaturesFields
      }
    }
  }
`,
  [EVENT_FEATURES_FRAGMENT],
);

export const EVENT_PROFILE_SETTINGS_FRAGMENT = localGql(`
  fragment EventProfileSettingsFields on EventProfileSettings {
    eventProfileSettings
  }
`);

export const EVENT_PROFILE_SETTINGS_QUERY = localGql(
  `
  query getProfileSettings($eventId: ID!) {
    event(eventId: $eventId) @client {
      eventProfileSettings @client {
        ...EventProfileSettingsFields
      }
    }
  }
`,
  [EVENT_PROFILE_SETTINGS_FRAGMENT],
);

export const HOME_SCHEDULER_CONFIG_FRAGMENT = localGql(`
  fragment HomeSchedulerConfigFields on HomeSchedulerConfig {
    id __typename settings
  }
`);

export const HOME_SCHEDULER_CONFIG_QUERY = localGql(
  `
  query getHomeSchedulerConfig($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      homeSchedulerConfig(locale: $locale) @client {
        ...HomeSchedulerConfigFields
      }
    }
  }
`,
  [HOME_SCHEDULER_CONFIG_FRAGMENT],
);
