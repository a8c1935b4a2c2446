/*
 * Connects the day and time tile screens to the stored schedule filters. Each screen loads the
 * schedule first and then mounts an inner component, which reads the current selection and saves
 * the new one through the shared apply handler.
 */
import { LoadableFilter } from '@/components/filters/LoadableFilter';
import {
  DateFilterScreen,
  type TileFilterProps,
  TimeFilterScreen,
} from '@/components/filters/tileFilterScreens';
import { filterStrings } from '@/services/lists';
import { countScheduleFilters, getChosenDays, type ScheduleFilters } from '@/shared/sessions/scheduleFilters';
import { useApplyFilters } from './useApplyFilters';
import { type FilteredSchedule, useScheduleFilters } from './useScheduleFilters';

/**
 * Apply receives only the one key, and merging it into the stored filters leaves the other groups
 * as they are. Choosing times, for example, passes { time: [...] } and keeps the stored days.
 */
function useTileFilter(filters: ScheduleFilters, key: 'date' | 'time'): TileFilterProps {
  const { apply, ...page } = useApplyFilters(filters, key);
  return {
    ...page,
    filterCount: countScheduleFilters(filters, key),
    onViewSessions: (selection) => apply({ [key]: selection }),
  };
}

/**
 * A component of its own because hooks may not be called inside the render callback of
 * LoadableFilter. It also means that the apply handler starts with loaded filters.
 */
function DateFilter({ filters, timezone, dateOptions }: FilteredSchedule) {
  const tileFilter = useTileFilter(filters, 'date');
  return (
    <DateFilterScreen {...tileFilter} {...dateOptions} selectedDates={getChosenDays(filters, timezone)} />
  );
}

function TimeFilter({ filters }: FilteredSchedule) {
  const tileFilter = useTileFilter(filters, 'time');
  return <TimeFilterScreen {...tileFilter} selectedTimes={filterStrings(filters.time)} />;
}

export function ScheduleDateFilterScreen() {
  const scheduleFilters = useScheduleFilters();
  return (
    <LoadableFilter state={scheduleFilters}>{(schedule) => <DateFilter {...schedule} />}</LoadableFilter>
  );
}

export function ScheduleTimeFilterScreen() {
  const scheduleFilters = useScheduleFilters();
  return (
    <LoadableFilter state={scheduleFilters}>{(schedule) => <TimeFilter {...schedule} />}</LoadableFilter>
  );
}
