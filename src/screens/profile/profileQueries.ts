/*
 * Declares the GraphQL query and mutation for a user's profile, and derives the Profile type from
 * the fragment they share. Because both return the same fields, the result of an update can stand
 * in for a freshly loaded profile.
 */
import { localGql, type ResultOf } from '@/services/gql';

const USER_PROFILE_FRAGMENT = localGql(`
  fragment UserProfileFields on UserProfile {
    address { country countryCode city region regionCode }
    biography company designation facebookUrl firstName lastName linkedInUrl prefix profileImage title twitterUrl
    visibility websiteUrl
  }
`);

export type Profile = ResultOf<typeof USER_PROFILE_FRAGMENT>;

export const GET_USER_PROFILE = localGql(
  `
  query getUserProfile($eventId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      appConfig @client { settings webConfig }
    }
    userProfile(eventId: $eventId, locale: $locale) @client { ...UserProfileFields }
  }
`,
  [USER_PROFILE_FRAGMENT],
);

/**
 * The input is plain JSON, so GraphQL doesn't check its field names; toProfileInput determines
 * them.
 */
export const UPDATE_USER_PROFILE = localGql(
  `
  query updateUserProfile($eventId: ID!, $input: JSON!, $locale: String) {
    updateUserProfile(eventId: $eventId, input: $input, locale: $locale) @client { ...UserProfileFields }
  }
`,
  [USER_PROFILE_FRAGMENT],
);
