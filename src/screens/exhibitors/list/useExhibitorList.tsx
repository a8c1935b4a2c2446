import { useMemo, useRef } from 'react';
import { PaginatedListSpinner } from '@/components/spinners/PaginatedListSpinner';
import { useEventContext } from '@/database/eventContext';
import { useGetExhibitorFiltersQuery } from '@/graphql/operations/exhibitorFilterHooks';
import { useLocale } from '@/localization/LocaleContext';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';
import { useExhibitorCategory } from '../exhibitorHooks';
import { GET_EXHIBITOR_PAGE, type ListedExhibitor } from '../exhibitorOperations';
import { type ExhibitorSortOption, formatExhibitorListData } from '../exhibitorRows';
import { ExhibitorFilterBar } from '../filters/ExhibitorFilterBar';
import {
  countExhibitorFilters,
  hasFilterOptions,
  toFilterArgument,
  withDefaultFilters,
} from '../filters/exhibitorFilterValues';

interface Request {
  sortOption: ExhibitorSortOption;
  searchTerm?: string;
  categoryId?: string;
}

interface ExhibitorsResult extends Pick<Request, 'searchTerm'> {
  exhibitors?: readonly ListedExhibitor[];
  key: ExhibitorSortOption['key'];
}

/**
 * Returns the exhibitors that match the attendee's filters, with the texts, the filter bar and the handlers of their
 * list.
 */
export function useExhibitorList({ sortOption, searchTerm, categoryId }: Request) {
  const { eventId } = useEventContext();
  const { locale, translate } = useLocale();
  const { query: categoryQuery, category, isLoading: isCategoryLoading } = useExhibitorCategory(categoryId);
  const filterQuery = useGetExhibitorFiltersQuery({
    variables: { eventId, locale },
    fetchPolicy: 'cache-and-network',
  });
  const filters = withDefaultFilters(filterQuery.data?.event?.user.activeExhibitorFilters);

  const isWaiting = isCategoryLoading || (!filterQuery.data && !filterQuery.error);
  const restrictToExhibitors = category?.assignedExhibitors;
  // For an empty category, the query would return all exhibitors, since an empty list of ids means no restriction.
  const hasNoMembers = Boolean(categoryId) && !restrictToExhibitors?.length;
  const query = usePaginatedData({
    query: GET_EXHIBITOR_PAGE,
    documentType: 'Exhibitor|ExhibitorAnswer|SponsorshipLevel',
    variables: {
      eventId,
      searchTerm,
      sortBy: sortOption.sortParams,
      locale,
      filters: toFilterArgument(filters),
      restrictToExhibitors,
    },
    skip: isWaiting || hasNoMembers,
    getValueFromObject: (data) => data?.event?.page,
    setValue: ({ event }, paginatedData) => ({
      event: event && { ...event, page: { ...event.page, paginatedData } },
    }),
  });

  // While a new search is loading, the old rows stay, in the sections of their own sort order.
  const latestResult = useRef<ExhibitorsResult>({ key: sortOption.key, searchTerm });
  if (query.data || hasNoMembers)
    latestResult.current = { exhibitors: query.data && query.paginatedData, key: sortOption.key, searchTerm };
  const { exhibitors, key, searchTerm: answeredTerm } = latestResult.current;
  const sponsorLabel = translate('ExhibitorDetail-Sponsored');
  const sections = useMemo(
    () => formatExhibitorListData(exhibitors ?? [], key, sponsorLabel),
    [exhibitors, key, sponsorLabel],
  );

  const error = Boolean(query.error || categoryQuery.error);
  const isFiltered = countExhibitorFilters(filters) > 0;
  const showsFilterBar = isFiltered || (sections.length > 0 && hasFilterOptions(filterQuery.data));
  return {
    isFiltered,
    filterBar: showsFilterBar ? (
      <ExhibitorFilterBar filterCount={countExhibitorFilters(filters)} loading={filterQuery.loading} />
    ) : undefined,
    list: {
      data: sections,
      answeredTerm,
      loading: !error && (isWaiting || (!hasNoMembers && !exhibitors)),
      error,
      onRefresh: () => (hasNoMembers ? categoryQuery.refetch() : query.refetch()),
      onEndReached: () => query.getNextPage(),
      onEndReachedThreshold: 4,
      listFooter: query.hasNextPage ? <PaginatedListSpinner /> : null,
      noDataHeaderText: isFiltered ? '' : translate('ExhibitorList-Empty-HeaderText'),
      noDataBodyText: translate(
        isFiltered ? 'ExhibitorList-EmptyWithFilters-BodyText' : 'ExhibitorList-Empty-BodyText',
      ),
    },
  };
}
