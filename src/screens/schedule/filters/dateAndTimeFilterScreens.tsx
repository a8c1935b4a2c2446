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

function useTileFilter(filters: ScheduleFilters, key: 'date' | 'time'): TileFilterProps {
  const { apply, ...page } = useApplyFilters(filters, key);
  return {
    ...page,
    filterCount: countScheduleFilters(filters, key),
    onViewSessions: (selection) => apply({ [key]: selection }),
  };
}

function DateFilter({ filters, timezone, dateOptions }: FilteredSchedule) {
  return (
    <DateFilterScreen
      {...useTileFilter(filters, 'date')}
      {...dateOptions}
      selectedDates={getChosenDays(filters, timezone)}
    />
  );
}

function TimeFilter({ filters }: FilteredSchedule) {
  return <TimeFilterScreen {...useTileFilter(filters, 'time')} selectedTimes={filterStrings(filters.time)} />;
}

export function ScheduleDateFilterScreen() {
  return (
    <LoadableFilter state={useScheduleFilters()}>{(schedule) => <DateFilter {...schedule} />}</LoadableFilter>
  );
}

export function ScheduleTimeFilterScreen() {
  return (
    <LoadableFilter state={useScheduleFilters()}>{(schedule) => <TimeFilter {...schedule} />}</LoadableFilter>
  );
}
