import { localGql } from '@/services/gql';

export const SPEAKER_FRAGMENT = localGql(`
  fragment SpeakerFields on Speaker {
    id __typename eventId firstName lastName company title isFeaturedSpeaker profileImage designation
    prefix documents facebookProfile twitterProfile linkedInProfile relatedWebsites biography order
    attachmentCount
  }
`);

export const SPEAKER_QUERY = localGql(
  `
  query getSpeaker($eventId: ID!, $id: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      speaker(id: $id, locale: $locale) @client {
        ...SpeakerFields
      }
    }
  }
`,
  [SPEAKER_FRAGMENT],
);
