/*
 * Provides the day and time filter screens, which show tiles for the stored selection and save a
 * new one. The schedule passes through LoadedFilter to an inner component, where useTileFilter
 * supplies the handler, the count and the closing state.
 */
import { LoadedFilter } from '@/components/filters/LoadedFilter';
import {
  DateFilterScreen,
  type TileFilterProps,
  TimeFilterScreen,
} from '@/components/filters/tileFilterScreens';
import { textsIn } from '@/services/lists';
import { countFilters, getChosenDays, type ScheduleFilters } from '@/shared/sessions/scheduleFilters';
import { useApplyFilters } from './useApplyFilters';
import { type FilteredSchedule, useScheduleFilters } from './useScheduleFilters';

/**
 * The computed key limits a change to one group: with 'date', a selection becomes { date: [...] }
 * and stored times survive the merge in apply.
 */
function useTileFilter(filters: ScheduleFilters, key: 'date' | 'time'): TileFilterProps {
  const { apply, ...page } = useApplyFilters(filters, key);
  return {
    ...page,
    filterCount: countFilters(filters, key),
    onViewSessions: (selection) => apply({ [key]: selection }),
  };
}

/**
 * The hook call within the JSX is unconditional, so hook order stays stable. It must stay in this
 * component rather than move to the render callback below, where hooks aren't allowed.
 */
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
  return <TimeFilterScreen {...useTileFilter(filters, 'time')} selectedTimes={textsIn(filters.time)} />;
}

export function ScheduleDateFilterScreen() {
  return (
    <LoadedFilter state={useScheduleFilters()}>{(schedule) => <DateFilter {...schedule} />}</LoadedFilter>
  );
}

export function ScheduleTimeFilterScreen() {
  return (
    <LoadedFilter state={useScheduleFilters()}>{(schedule) => <TimeFilter {...schedule} />}</LoadedFilter>
  );
}
