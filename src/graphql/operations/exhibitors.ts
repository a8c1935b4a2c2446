import { localGql } from '@/services/gql';

export interface ActiveExhibitorFilters {
  sponsorshipLevel: readonly string[];
  virtualBooth: readonly { id: string; text: string }[];
  /** The ids of the selected choices, by the id of their question. */
  customFields: Readonly<Record<string, string[]>>;
}

declare module '@/services/gql' {
  interface LocalScalars {
    ActiveExhibitorFilters: Partial<ActiveExhibitorFilters>;
  }
}

export const EXHIBITOR_FRAGMENT = localGql(`
  fragment ExhibitorFields on Exhibitor {
    id __typename profileId bannerImageId eventId type name linkedInUrl location description zip
    otherPhone websiteUrl country twitterUrl city mobilePhone facebookUrl instagramUrl profileImage
    bannerImage eventSponsor address2 featured state workPhone streetAddress sponsorshipLevelId
    sponsorshipLevelName sponsorshipLevelRank virtualBoothUrl attachmentCount linkCount
    inboundLeadsEnabled
  }
`);

export const EXHIBITOR_CUSTOM_FIELDS_FRAGMENT = localGql(`
  fragment ExhibitorCustomFields on ExhibitorQuestion {
    id __typename eventId questionId questionHtml
    choices { choiceId choiceText }
    filterLabel
  }
`);

export const SPONSORSHIPLEVELS_FRAGMENT = localGql(`
  fragment SponsorshiplevelFields on SponsorshipLevel {
    id __typename eventId name rank
  }
`);

export const GET_EXHIBITOR_FILTERS = localGql(
  `
  query getExhibitorFilters($eventId: String!, $locale: String, $cursor: String) {
    event(eventId: $eventId) @client {
      id
      user @client {
        id activeExhibitorFilters
      }
      sponsorshipLevelsPaginated(limit: 300, locale: $locale) @client {
        id
        sponsorshipLevels {
          ...SponsorshiplevelFields
        }
      }
      virtualBoothExhibitors: exhibitors(
        eventId: $eventId
        filters: {hasVirtualBooth: true, sponsorOnlyExhibitor: false}
        locale: $locale
      ) @client {
        id
      }
      exhibitorCustomFieldsPaginated(limit: 100, cursor: $cursor, locale: $locale) @client {
        id
        paginatedData {
          ...ExhibitorCustomFields
        }
        pageInfo { id __typename cursor hasNextPage }
      }
    }
  }
`,
  [SPONSORSHIPLEVELS_FRAGMENT, EXHIBITOR_CUSTOM_FIELDS_FRAGMENT],
);

export const EXHIBITOR_QUERY = localGql(
  `
  query getExhibitor($eventId: String!, $id: ID!) {
    event(eventId: $eventId) @client {
      zoneId
      exhibitor(id: $id) @client {
        ...ExhibitorFields
      }
    }
  }
`,
  [EXHIBITOR_FRAGMENT],
);

/** The exhibitor that a banner is attributed to. */
export const GET_ASSOCIATED_EXHIBITOR_INFO = localGql(`
  query getAssociatedExhibitorInfo($eventId: String!, $exhibitorId: ID!, $locale: String) {
    event(eventId: $eventId) @client {
      exhibitor(id: $exhibitorId, locale: $locale) @client {
        associatedExhibitorId: id
        associatedExhibitorName: name
        associatedExhibitorFeatured: featured
        associatedExhibitorSponsored: eventSponsor
      }
    }
  }
`);

export const UPDATE_USER_DATA_EXHIBITOR_FILTERS = localGql(`
  mutation UpdateUserExhibitorFilters($eventId: String!, $user: UserInput!) {
    updateUser(eventId: $eventId, user: $user) @client(always: true) {
      activeExhibitorFilters
    }
  }
`);
