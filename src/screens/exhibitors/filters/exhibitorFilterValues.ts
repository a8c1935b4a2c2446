import { parseHtmlRows } from '@/components/html/parseHtmlRows';
import type { ActiveExhibitorFilters, GET_EXHIBITOR_FILTERS } from '@/graphql/operations/exhibitors';
import type { ResultOf } from '@/services/gql';

export type FilterSources = ResultOf<typeof GET_EXHIBITOR_FILTERS>;

export const NO_FILTERS: ActiveExhibitorFilters = {
  sponsorshipLevel: [],
  virtualBooth: [],
  customFields: {},
};

/** Returns complete filters. The stored record is empty until the attendee has chosen a filter. */
export const withDefaultFilters = (stored?: Partial<ActiveExhibitorFilters>): ActiveExhibitorFilters => ({
  ...NO_FILTERS,
  ...stored,
});

export const countExhibitorFilters = ({
  sponsorshipLevel,
  virtualBooth,
  customFields,
}: ActiveExhibitorFilters) =>
  sponsorshipLevel.length + virtualBooth.length + Object.values(customFields).flat().length;

export const toFilterArgument = ({
  sponsorshipLevel,
  virtualBooth,
  customFields,
}: ActiveExhibitorFilters) => ({
  sponsorshipLevels: sponsorshipLevel.length > 0 ? [...sponsorshipLevel] : undefined,
  hasVirtualBooth: virtualBooth.length > 0,
  customFields,
  sponsorOnlyExhibitor: false,
});

export function hasFilterOptions(sources?: FilterSources): boolean {
  const event = sources?.event;
  if (!event) return false;
  return [
    event.sponsorshipLevelsPaginated.sponsorshipLevels,
    event.virtualBoothExhibitors,
    event.exhibitorCustomFieldsPaginated.paginatedData,
  ].some(({ length }) => length > 0);
}

/**
 * Changes the chosen answers to a question. If there are none, it removes the question, since no exhibitor would match
 * an empty list.
 */
export function setCustomFieldFilter(
  { customFields }: ActiveExhibitorFilters,
  questionId: string,
  choiceIds: string[],
) {
  const { [questionId]: _former, ...others } = customFields;
  return { customFields: choiceIds.length > 0 ? { ...others, [questionId]: choiceIds } : others };
}

/** Returns the label of a question, or the question's text if it has no label. */
export const getQuestionTitle = (question: { filterLabel: string | null; questionHtml: string | null }) =>
  question.filterLabel ||
  parseHtmlRows(question.questionHtml ?? '')
    .map(({ runs }) => runs.map(({ text }) => text).join(''))
    .join(' ');
