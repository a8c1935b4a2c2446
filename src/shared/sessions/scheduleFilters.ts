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
 * The user's `activeScheduleFilters`. `date` and `time` hold texts; `category`, `speakers`, `locations` and the
 * names of the planner's own filters hold options. Any may be missing.
 */
export type ScheduleFilters = Readonly<Record<string, unknown>>;

const HALF_DAY_MS = 12 * 60 * 60_000;

const isOption = (value: unknown): value is FilterOption => isRecord(value) && typeof value.id === 'string';

export const getFilterOptions = (values: unknown): FilterOption[] =>
  Array.isArray(values) ? values.filter(isOption) : [];

/** How many values are chosen under all keys but the given ones. */
export const countScheduleFilters = (filters: ScheduleFilters, ...except: string[]): number =>
  Object.entries(filters).reduce(
    (count, [key, values]) => count + (Array.isArray(values) && !except.includes(key) ? values.length : 0),
    0,
  );

/** A day is stored as its start in the zone of the time. On a phone that has travelled, the nearest start counts. */
export const getChosenDays = ({ date }: ScheduleFilters, timezone: string): string[] =>
  filterStrings(date).flatMap((day) => {
    if (day === 'before' || day === 'after') return day;
    return isValidDate(day) ? formatStartOfDay(Date.parse(day) + HALF_DAY_MS, timezone) : [];
  });

/** The stored filters as a query of sessions takes them. */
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
