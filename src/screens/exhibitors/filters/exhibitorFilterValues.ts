import { parseHtmlRows } from '@/components/html/parseHtmlRows';
import type { ActiveExhibitorFilters, GET_EXHIBITOR_FILTERS } from '@/graphql/operations/exhibitors';
import type { ResultOf } from '@/services/gql';

export type FilterSources = ResultOf<typeof GET_EXHIBITOR_FILTERS>;

export const NO_FILTERS: ActiveExhibitorFilters = {
  sponsorshipLevel: [],
  virtualBooth: [],
  customFields: {},
};

/** An attendee who never chose a filter has an empty record. */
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

/** A question without answers loses its key: with one, no exhibitor would match. */
export function setCustomFieldFilter(
  { customFields }: ActiveExhibitorFilters,
  questionId: string,
  choiceIds: string[],
) {
  const { [questionId]: _former, ...others } = customFields;
  return { customFields: choiceIds.length > 0 ? { ...others, [questionId]: choiceIds } : others };
}

/** A question without a label of its own is named by its text. */
export const getQuestionTitle = (question: { filterLabel: string | null; questionHtml: string | null }) =>
  question.filterLabel ||
  parseHtmlRows(question.questionHtml ?? '')
    .map(({ runs }) => runs.map(({ text }) => text).join(''))
    .join(' ');
