import type { GET_FILTER_CONFIG } from '@/graphql/operations/attendeeDirectory';
import type { ResultOf } from '@/services/gql';
import type { ActiveAttendeeFilters } from './activeAttendeeFilters';

export type FilterQuestion = NonNullable<ResultOf<typeof GET_FILTER_CONFIG>['getRegQuestionFilters']>[number];

/** What a screen of filters has stored, and the questions that it offered. */
export interface FilterChange {
  prevFilters: ActiveAttendeeFilters;
  newFilters: ActiveAttendeeFilters;
  filterMapping: readonly FilterQuestion[];
}
