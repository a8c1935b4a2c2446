/*
 * Offers a checkbox list for one filter group, either a standard one loaded page by page or a
 * custom field loaded as a whole. Both kinds feed their options into GroupFilter, which also loads
 * the stored filters and reads the menu's working selections from the navigation parameters. A
 * selection can go back to the menu or be applied at once.
 */
import type { TypedDocumentNode } from '@apollo/client';
import { LoadableFilter } from '@/components/filters/LoadableFilter';
import { CheckboxFilterScreen } from '@/components/filters/listFilterScreens';
import type { FilterOption } from '@/components/filters/useSelection';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { type Loadable, toLoadable } from '@/services/loadable';
import { usePaginatedData } from '@/shared/refetch/usePaginatedData';
import { getFilterOptions } from '@/shared/sessions/scheduleFilters';
import { getCustomOptions, STANDARD_GROUPS, type StandardGroup } from './filterGroups';
import {
  GET_EVENT_CATEGORIES,
  GET_EVENT_LOCATIONS,
  GET_EVENT_SPEAKERS,
  OPTIONS_PAGE_SIZE,
  type OptionsQueryResult,
  toOptions,
  useCustomFields,
} from './filterOptions';
import { useApplyFilters } from './useApplyFilters';
import { useScheduleFilters } from './useScheduleFilters';

interface GroupProps {
  filterType: StandardGroup | 'custom';
  /** The group's key in the stored filters. */
  filterKey: string;
  title: string;
  /**
   * Kept as a loadable so that GroupFilter can put the loading of the schedule before it.
   */
  options: Loadable<FilterOption[]>;
  getNextPage?: () => void;
}

function GroupFilter({ filterType, filterKey, title, options, getNextPage }: GroupProps) {
  const { selectedValues, filterCount, backToAllFilters } = useNavigationParams(
    'ScheduleCategoryFilter',
    'ScheduleSpeakerFilter',
    'ScheduleLocationFilter',
    'ScheduleCustomFilter',
  );
  const schedule = useScheduleFilters();
  // Hooks must run on every render, so empty filters stand in until the schedule is ready. The
  // list isn't rendered from the options before then, as LoadableFilter receives the schedule's
  // own state first.
  const { apply, ...page } = useApplyFilters(
    schedule.is === 'ready' ? schedule.value.filters : {},
    filterType,
  );
  // Applying here also saves what was selected in other groups of the menu. With { category: [c] }
  // in the working copy and speaker s chosen now, both are stored. The wrapper around
  // backToAllFilters adds the group's key, and it stays undefined if no callback was passed.
  return (
    <LoadableFilter state={schedule.is === 'ready' ? options : schedule}>
      {(choices) => (
        <CheckboxFilterScreen
          {...page}
          options={choices}
          initialSelections={getFilterOptions(selectedValues?.[filterKey])}
          filterCount={filterCount}
          pageHeaderTitle={title}
          viewResultsLabel="Schedule-Filters-Modal-Button"
          getNextPage={getNextPage}
          backToAllFilters={backToAllFilters && ((selection) => backToAllFilters(filterKey, selection))}
          onViewResults={(selection) => apply({ ...selectedValues, [filterKey]: selection })}
        />
      )}
    </LoadableFilter>
  );
}

type OptionsQuery = TypedDocumentNode<OptionsQueryResult, { eventId: string; limit: number; locale: string }>;

function StandardGroupFilter({ group, query }: { group: StandardGroup; query: OptionsQuery }) {
  const { eventId } = useEventContext();
  const { locale, translate } = useLocale();
  // Data is passed on only once there are items. While an empty list is still loading, neither
  // data nor an error is given, so the failure for an empty group is raised only after loading
  // ends.
  const { data, error, refetch, getNextPage, loading, paginatedData } = usePaginatedData({
    query,
    variables: { eventId, locale, limit: OPTIONS_PAGE_SIZE },
    getValueFromObject: (result) => ({
      paginatedData: result?.event?.page.items,
      pageInfo: result?.event?.page.pageInfo,
    }),
    // Puts the given items back into the query's shape and keeps the rest of the page, such as its
    // pageInfo. A null event stays null.
    setValue: ({ event }, items) => ({ event: event && { page: { ...event.page, items } } }),
  });
  // An empty list is a failure, since the menu offers only groups that have options.
  const result =
    paginatedData.length > 0 ? { data } : { error: error ?? (!loading && new Error(`No ${group} found`)) };
  return (
    <GroupFilter
      filterType={group}
      filterKey={group}
      title={translate(STANDARD_GROUPS[group].title)}
      options={toLoadable({ ...result, refetch }, (found) => toOptions(found, translate))}
      getNextPage={getNextPage}
    />
  );
}

export const ScheduleCategoryFilterScreen = () => (
  <StandardGroupFilter group="category" query={GET_EVENT_CATEGORIES} />
);

export const ScheduleSpeakerFilterScreen = () => (
  <StandardGroupFilter group="speakers" query={GET_EVENT_SPEAKERS} />
);

export const ScheduleLocationFilterScreen = () => (
  <StandardGroupFilter group="locations" query={GET_EVENT_LOCATIONS} />
);

/**
 * The options need no paging, as they arrive with the field. They are built with the same
 * getCustomOptions call as in the menu, so that their ids match the selections made there. The
 * field's name serves as the key and its id only finds the options.
 */
export function ScheduleCustomFilterScreen() {
  const { regType, selectedFilter } = useNavigationParams('ScheduleCustomFilter');
  const options = toLoadable(useCustomFields(regType), ({ event }) =>
    getCustomOptions(event?.sessionCustomFields.customFields ?? [], selectedFilter.id),
  );
  return (
    <GroupFilter
      filterType="custom"
      filterKey={selectedFilter.name}
      title={selectedFilter.filterName}
      options={options}
    />
  );
}
