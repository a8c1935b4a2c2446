import { useState } from 'react';
import { LoadedFilter } from '@/components/filters/LoadedFilter';
import { MultiFilterScreen } from '@/components/filters/listFilterScreens';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { countFilters, optionsIn, type ScheduleFilters } from '@/shared/sessions/scheduleFilters';
import { emptyFilters, getOfferedGroups } from './filterGroups';
import { OPTIONS_A_PAGE, useFilterOffer } from './filterOptions';
import { useApplyFilters } from './useApplyFilters';
import { useScheduleFilters } from './useScheduleFilters';

function FiltersMenu({ stored }: { stored: ScheduleFilters }) {
  const { eventId } = useEventContext();
  const { regType } = useNavigationParams('ScheduleOtherFilter');
  const { translate } = useLocale();
  const { apply, ...page } = useApplyFilters(stored);
  const [working, setWorking] = useState(stored);

  const backToAllFilters = (key: string, selection: unknown) =>
    setWorking((former) => ({ ...former, [key]: selection }));

  return (
    <LoadedFilter state={useFilterOffer(regType, OPTIONS_A_PAGE)}>
      {(offer) => (
        <MultiFilterScreen
          {...page}
          menuItems={getOfferedGroups(offer, translate).map((group) => ({
            ...group,
            // By their present names, which follow the language.
            subMenuItems: optionsIn(working[group.key]).map(
              (chosen) => (group.options.find(({ id }) => id === chosen.id) ?? chosen).text,
            ),
          }))}
          openFilter={({ route, key, setting }) =>
            NavigationActions.openFiltersScreen(route, {
              eventId,
              regType,
              backToAllFilters,
              selectedValues: working,
              filterCount: countFilters(working, key),
              selectedFilter: setting,
            })
          }
          clearAllFilters={() => setWorking(emptyFilters(Object.keys(working)))}
          onViewResults={() => apply(working)}
          viewResultsLabel="Schedule-Filters-Modal-Button"
        />
      )}
    </LoadedFilter>
  );
}

/** The menu of the groups of filters. What is chosen in it counts once "View sessions" is pressed. */
export function ScheduleOtherFilterScreen() {
  return (
    <LoadedFilter state={useScheduleFilters()}>
      {({ filters }) => <FiltersMenu key={JSON.stringify(filters)} stored={filters} />}
    </LoadedFilter>
  );
}
