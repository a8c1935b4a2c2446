/*
 * Defines the local queries for lists of exhibitors and categories, with the row types derived
 * from them. Exhibitors can be read all at once or page by page, and both queries select the same
 * fields, so the same row code fits both. A field that a row needs must be added to both.
 */
import { localGql, type ResultOf } from '@/services/gql';

/** Selects only the fields that a row shows, since each field makes long lists slower. */
export const GET_EXHIBITORS = localGql(`
  query getExhibitors(
    $eventId: String!, $searchTerm: String, $sortBy: [String], $locale: String, $filters: ExhibitorsFilters
    $restrictToExhibitors: [String], $eventSponsor: Boolean
  ) {
    exhibitors(
      eventId: $eventId, searchTerm: $searchTerm, sortBy: $sortBy, locale: $locale, filters: $filters
      restrictToExhibitors: $restrictToExhibitors, eventSponsor: $eventSponsor
    ) @client {
      id name location sponsorshipLevelName eventSponsor profileImage
    }
  }
`);

/**
 * Reads up to 50 exhibitors at a time. To continue, pass the `cursor` from `pageInfo` while
 * `hasNextPage` is true, and keep the other variables the same, or the pages won't belong to one
 * list.
 */
export const GET_EXHIBITOR_PAGE = localGql(`
  query getExhibitorPage(
    $eventId: ID!, $searchTerm: String, $sortBy: [String], $locale: String, $filters: ExhibitorsFilters
    $restrictToExhibitors: [String], $cursor: String
  ) {
    event(eventId: $eventId) @client {
      id
      page: exhibitorsPaginated(
        searchTerm: $searchTerm, sortBy: $sortBy, locale: $locale, filters: $filters
        restrictToExhibitors: $restrictToExhibitors, limit: 50, cursor: $cursor
      ) @client {
        id
        paginatedData: exhibitors @client { id name location sponsorshipLevelName eventSponsor profileImage }
        pageInfo { id cursor hasNextPage }
      }
    }
  }
`);

export type ListedExhibitor = ResultOf<typeof GET_EXHIBITORS>['exhibitors'][number];

/**
 * Gives a list even for a single id, so callers take its first entry, which is missing if the
 * category doesn't exist.
 */
export const GET_CATEGORY = localGql(`
  query getCategory($eventId: ID!, $categoryId: ID, $locale: String) {
    exhibitorCategories(eventId: $eventId, categoryId: $categoryId, locale: $locale) @client {
      id name assignedExhibitors
    }
  }
`);

/**
 * Selects a count and preview exhibitors for each category, but not the assigned ids, which
 * `GET_CATEGORY` reads for one category.
 */
export const GET_CATEGORIES = localGql(`
  query getCategories($eventId: ID!, $locale: String) {
    exhibitorCategories(eventId: $eventId, locale: $locale) @client {
      id name description totalAssigned bannerImage
      previewExhibitorsDetails { id name logoUrl }
    }
  }
`);

export type ListedCategory = ResultOf<typeof GET_CATEGORIES>['exhibitorCategories'][number];
