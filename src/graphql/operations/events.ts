import { localGql, remoteGql } from '@/services/gql';

export const EVENT_FRAGMENT = localGql(`
  fragment EventFields on Event {
    id __typename title zoneId startDate endDate description location latitude longitude address1
    address2 address3 city stateCode postalCode countryCode languageId timezone cultureCode
    privacyPolicyLink privacyPolicyLinkText showPrivacyPolicy showZoziraPrivacyPolicy
    plexaSSOEvent zoziraPrivacyPolicyLinkText
  }
`);

export const EVENT_QUERY = localGql(
  `
  query getEvent($eventId: ID!) {
    event(eventId: $eventId) @client {
      ...EventFields
    }
  }
`,
  [EVENT_FRAGMENT],
);

export const GET_EVENT_CONFIG = localGql(`
  query getEventConfig($eventId: ID!) {
    event(eventId: $eventId) @client {
      appConfig @client {
        id features
      }
    }
  }
`);

export const GET_PRIVACY_COMPLIANCE_POLICY_DATA = localGql(`
  query getPrivacyCompliancePolicyData($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      privacyCompliancePolicy(locale: $locale) @client(always: true) {
        ccpaExternalDoNotSellUrl ccpaLinkText showCcpaExternalSectionFlag
      }
    }
  }
`);

export const GET_PLEXA_CONFIG = remoteGql(`
  query GET_PLEXA_CONFIG {
    getPlexaConfig {
      webPublishDetails { publishedDate lastModifiedDate }
      securitySettings { documentSharingEnabled }
    }
  }
`);

export const GET_EVENT_SURVEY_LINK = remoteGql(`
  query getEventSurveyLink {
    me {
      event {
        links { surveys }
      }
    }
  }
`);
