/*
 * Turns the stored filters and the offered days into the chips of the filter bar. The number of
 * selections per chip decides its label, its icon and whether it counts as selected. The time chip
 * is always present, while the other two appear only when there is something to choose or to
 * clear.
 */
import type { ChipRecord } from '@/components/chips/ChipsList';
import { TIMES_OF_DAY } from '@/components/filters/tileFilterScreens';
import type { useLocale } from '@/localization/LocaleContext';
import { filterStrings } from '@/services/lists';
import { countScheduleFilters, getChosenDays } from '@/shared/sessions/scheduleFilters';
import type { FilteredSchedule } from './useScheduleFilters';

export interface FilterChip extends ChipRecord {
  id: 'date' | 'time' | 'other';
}

type Toolkit = Pick<ReturnType<typeof useLocale>, 'translate' | 'formatDate'>;

/**
 * No selection leaves the plain label, so "Days" with 3 becomes "Days (3)".
 */
const withCount = (label: string, count: number) => (count > 0 ? `${label} (${count})` : label);

export function getFilterChips(
  { filters, timezone, dateOptions }: Pick<FilteredSchedule, 'filters' | 'timezone' | 'dateOptions'>,
  hasOtherFilters: boolean,
  { translate, formatDate }: Toolkit,
): FilterChip[] {
  const chip = (id: FilterChip['id'], name: string, count: number): FilterChip => ({
    id,
    name,
    selected: count > 0,
    icon: count > 0 ? 'close_small' : 'expand_small',
    accessibilityLabel:
      id === 'other'
        ? translate('AllSessions-MoreFiltersAccessibilityLabel')
        : translate('AllSessions-SessionFilterAccessibilityLabel', { name }),
    iconAccessibilityLabel: translate('Filters-Clear-Accessibility'),
  });

  // A single day is named itself, while none or several fall back to the general label with the
  // count. It reads days, which is declared further down, so it may be called only after that
  // declaration has run.
  const nameDays = ([day, ...more]: string[]) => {
    if (!day || more.length > 0) return withCount(translate('Schedule-Filters-Labels-Days'), days.length);
    if (day === 'before') return translate('Schedule-Filters-Modal-Before');
    if (day === 'after') return translate('Schedule-Filters-Modal-After');
    return `${formatDate(day, { weekday: 'short' })} ${formatDate(day, { month: 'numeric', day: '2-digit' })}`;
  };

  const days = getChosenDays(filters, timezone);
  const times = filterStrings(filters.time);
  // False unless exactly one time is chosen, and undefined if its id is unknown. Both cases use
  // the general label.
  const onlyTime = times.length === 1 && TIMES_OF_DAY.find(({ id }) => id === times[0]);
  const timeName = onlyTime
    ? translate(onlyTime.key)
    : withCount(translate('Schedule-Filters-Labels-Times'), times.length);
  const others = countScheduleFilters(filters, 'date', 'time');
  const { dates, showBefore, showAfter } = dateOptions;
  // Days before and after the listed dates count as choices too: one date plus "after" makes two
  // entries, enough to show the chip. A single entry offers no real choice, so it shows no chip
  // unless a chosen day is missing from the list.
  const offered = [...(showBefore ? ['before'] : []), ...dates, ...(showAfter ? ['after'] : [])];
  // A selected day without sessions, or a deleted option, empties the list. The chips show them, so that users can
  // clear them.
  const hasDates = offered.length > 1 || days.some((day) => !offered.includes(day));

  return [
    ...(hasDates ? [chip('date', nameDays(days), days.length)] : []),
    chip('time', timeName, times.length),
    ...(hasOtherFilters || others > 0
      ? [chip('other', withCount(translate('Filters-Labels-Filters'), others), others)]
      : []),
  ];
}
