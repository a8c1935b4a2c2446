import type { FilterOption } from '@/components/filters/useSelection';
import {
  formatEndOfDay,
  formatEndOfDayBefore,
  formatStartOfDay,
  formatStartOfDayAfterEvent,
  isValidDate,
} from '@/services/dates';
import { filterStrings } from '@/services/lists';
import { isRecord } from '@/theme/records';

/**
 * The user's `activeScheduleFilters`: the selected values by filter. `date` and `time` hold strings. `category`,
 * `speakers` and `locations` hold a `FilterOption` for each value, and so do the organiser's own filters, whose keys
 * are their names. Any filter may be missing.
 */
export type ScheduleFilters = Readonly<Record<string, unknown>>;

const HALF_DAY_MS = 12 * 60 * 60_000;

const isOption = (value: unknown): value is FilterOption => isRecord(value) && typeof value.id === 'string';

export const getFilterOptions = (values: unknown): FilterOption[] =>
  Array.isArray(values) ? values.filter(isOption) : [];

/** Returns how many filter values are selected, without those under the keys in `except`. */
export const countScheduleFilters = (filters: ScheduleFilters, ...except: string[]): number =>
  Object.entries(filters).reduce(
    (count, [key, values]) => count + (Array.isArray(values) && !except.includes(key) ? values.length : 0),
    0,
  );

/**
 * Returns the start of each selected day in the given time zone. Days are stored as their start in the time zone in
 * which they were selected. After a change of the time zone, the nearest start of a day counts.
 */
export const getChosenDays = ({ date }: ScheduleFilters, timezone: string): string[] =>
  filterStrings(date).flatMap((day) => {
    if (day === 'before' || day === 'after') return day;
    return isValidDate(day) ? formatStartOfDay(Date.parse(day) + HALF_DAY_MS, timezone) : [];
  });

/** Converts the stored filters to the variables of a query for sessions. */
export function formatScheduleFilters(
  filters: ScheduleFilters | undefined,
  eventStartDate: string,
  eventEndDate: string,
  timezone: string,
) {
  const { date, time, category, speakers, locations, ...custom } = filters ?? {};
  const idsIn = (values: unknown) => getFilterOptions(values).map(({ id }) => id);
  const toRange = (day: string) => {
    if (day === 'before') return { end: formatEndOfDayBefore(eventStartDate, timezone) };
    if (day === 'after') return { start: formatStartOfDayAfterEvent(eventEndDate, timezone) };
    return { start: day, end: formatEndOfDay(day, timezone) };
  };
  return {
    dates: getChosenDays({ date }, timezone).map(toRange),
    times: filterStrings(time),
    category: idsIn(category),
    speakers: idsIn(speakers),
    locations: idsIn(locations),
    ...custom,
  };
}
