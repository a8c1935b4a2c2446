/*
 * Lets users combine selections from several filter groups before saving them together. The stored
 * filters seed a working copy, which the menu displays and hands to each group screen along with a
 * callback for returning a new selection. Nothing reaches storage until the working copy is passed
 * to apply.
 */
import { useState } from 'react';
import { LoadableFilter } from '@/components/filters/LoadableFilter';
import { MultiFilterScreen } from '@/components/filters/listFilterScreens';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import {
  countScheduleFilters,
  getFilterOptions,
  type ScheduleFilters,
} from '@/shared/sessions/scheduleFilters';
import { emptyFilters, getAvailableFilterGroups } from './filterGroups';
import { OPTIONS_PAGE_SIZE, useAvailableFilters } from './filterOptions';
import { useApplyFilters } from './useApplyFilters';
import { useScheduleFilters } from './useScheduleFilters';

function FiltersMenu({ stored }: { stored: ScheduleFilters }) {
  const { eventId } = useEventContext();
  const { regType } = useNavigationParams('ScheduleOtherFilter');
  const { translate } = useLocale();
  const { apply, ...page } = useApplyFilters(stored);
  const [working, setWorking] = useState(stored);
  const availableFilters = useAvailableFilters(regType, OPTIONS_PAGE_SIZE);

  // Travels in the navigation parameters, so a group screen may call it after this menu has
  // rendered again. Updating from the former state keeps selections that other groups have made
  // meanwhile.
  const backToAllFilters = (key: string, selection: unknown) =>
    setWorking((former) => ({ ...former, [key]: selection }));

  // Options beyond the loaded page aren't found by id, and neither are deleted ones, so both fall
  // back to the stored text. Clearing keeps the keys with empty lists because apply merges over
  // the stored filters: with a stored category, {} would leave it selected, while { category: [] }
  // removes it.
  return (
    <LoadableFilter state={availableFilters}>
      {(offer) => (
        <MultiFilterScreen
          {...page}
          menuItems={getAvailableFilterGroups(offer, translate).map((group) => ({
            ...group,
            // Uses the current names of the selected options, since the stored ones may be in another language.
            subMenuItems: getFilterOptions(working[group.key]).map(
              (chosen) => (group.options.find(({ id }) => id === chosen.id) ?? chosen).text,
            ),
          }))}
          openFilter={({ route, key, setting }) =>
            NavigationActions.openFiltersScreen(route, {
              eventId,
              regType,
              backToAllFilters,
              selectedValues: working,
              filterCount: countScheduleFilters(working, key),
              selectedFilter: setting,
            })
          }
          clearAllFilters={() => setWorking(emptyFilters(Object.keys(working)))}
          onViewResults={() => apply(working)}
          viewResultsLabel="Schedule-Filters-Modal-Button"
        />
      )}
    </LoadableFilter>
  );
}

/** The menu with the groups of filters. Selections are applied only when the user presses "View sessions". */
export function ScheduleOtherFilterScreen() {
  // Keying the menu by the filters' content remounts it when the stored filters change, which
  // starts a new working copy and drops selections that haven't been applied.
  const scheduleFilters = useScheduleFilters();
  return (
    <LoadableFilter state={scheduleFilters}>
      {({ filters }) => <FiltersMenu key={JSON.stringify(filters)} stored={filters} />}
    </LoadableFilter>
  );
}
