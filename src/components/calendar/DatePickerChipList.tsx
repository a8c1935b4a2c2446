/*
 * Turns a list of dates into chips, marks the one that contains the selected time, and reports the
 * date of a pressed chip. The selection belongs to the caller: a press changes nothing here until
 * a new `selectedDate` arrives.
 */
import { View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { isBetween } from '@/services/dates';
import { useStylesContext } from '@/theme';
import { ChipsList } from '../chips/ChipsList';
import { injectTestId } from '../testIds';

interface Props {
  dates: readonly string[];
  /** Any time of the selected day. */
  selectedDate?: string;
  timezone: string;
  onSelect: (date: string) => void;
  backgroundColor?: string;
  testID?: string;
}

const SHORT = { weekday: 'short', month: 'numeric', day: 'numeric' } as const;
const LONG = { weekday: 'long', month: 'long', day: 'numeric' } as const;

/** A row of chips for selecting a day. */
export function DatePickerChipList({
  dates,
  selectedDate,
  timezone,
  onSelect,
  backgroundColor,
  testID = 'date-picker-anchor-list',
}: Props) {
  const { datePickerBorder } = useStylesContext().styles.menus.datePicker;
  const { formatDate } = useLocale();
  const chips = dates.map((date) => {
    // A single date has the whole row to itself and is written out in full. The written name also
    // serves as the chip's ID.
    const name = formatDate(date, dates.length > 1 ? SHORT : LONG);
    // The date is both ends of the range, so any time on that day in `timezone` matches.
    const selected = !!selectedDate && isBetween(selectedDate, date, date, timezone);
    return { id: name, name, value: date, selected, accessibilityLabel: formatDate(date, LONG) };
  });
  // -1 if no chip is selected. With a selected date outside the list, `Math.max(-1, 0)` makes the
  // row start at the first chip; without a selected date, -1 is passed on.
  const selectedIndex = chips.findIndex(({ selected }) => selected);
  return (
    <View {...injectTestId(testID)}>
      <ChipsList
        chips={chips}
        autoScroll
        initialSelectedIndex={selectedDate ? Math.max(selectedIndex, 0) : -1}
        onPress={({ value }) => onSelect(value)}
        styleOverrides={{ listStyle: { backgroundColor }, contentStyle: { backgroundColor } }}
      />
      <View style={datePickerBorder.scroll} />
    </View>
  );
}
